namespace Latchlight;

// The effects that rows are written with. The effects in their brackets follow when they end.
public abstract partial class RoomPart
{
    protected static Effect Show(params SceneObject[] things) => new Effects.Show(things);
    protected static Effect Hide(params SceneObject[] things) => new Effects.Hide(things);
    protected static Effect Enable(params BaseButton[] buttons) => new Effects.Enable(buttons);
    protected static Effect Disable(params BaseButton[] buttons) => new Effects.Disable(buttons);
    protected static Effect Set(Action look) => new Effects.Set(look);

    protected static Effect Play(Anim clip, params Effect[] then) => new Effects.PlayClip(clip) { Then = then.OnceRead() };

    /// <summary>A longer story, told in pictures. A tap skips to the next one.</summary>
    /// <param name="pictures">Where each picture begins in the clip, from 0 to 1.</param>
    protected static Effect Play(Anim clip, float[] pictures, params Effect[] then) => new Effects.PlayClip(clip) { Pictures = pictures, Then = then };

    protected static Effect Rewind(Anim clip, params Effect[] then) => new Effects.Rewind(clip) { Then = then };

    /// <summary>Puts back at once what a clip brought close or opened. The player doesn't watch its whole story backwards.</summary>
    protected static Effect PutBack(Anim clip, params Effect[] then) => new Effects.Rewind(clip) { IsQuick = true, Then = then };

    protected static Effect Fade(SceneObject? from, SceneObject? to, double seconds, params Effect[] then) =>
        new Effects.Fade(from, to, seconds) { Then = then };
    protected static Effect Move(Func<Tween> way, Action stays, params Effect[] then) => new Effects.Move(way, stays) { Then = then };

    /// <summary>Turns one side of a 3D object towards the player.</summary>
    protected static Effect Face(Turned thing, float yaw, float pitch, params Effect[] then) =>
        Move(() => thing.Face(yaw, pitch), () => thing.Stand(yaw, pitch), then);

    /// <summary>Moves a 3D object away from the player and closes its view.</summary>
    protected static Effect BackAway(Turned thing) => Move(thing.BackAway, () => { }, Close());

    /// <summary>Moves a piece of a 3D object: <c>Shift(lid, new(yaw: 110), Show(key))</c>.</summary>
    protected static Effect Shift(SceneObject piece, Stance to, params Effect[] then) =>
        Move(() => piece.Whole!.Shift(piece, to, .6), () => piece.Whole!.Put(piece, to), then);

    protected static Effect After(double seconds, params Effect[] then) => new Effects.After(seconds) { Then = then };
    protected static Effect UntilLeft(params Effect[] then) => new Effects.UntilLeft { Then = then };
    protected static Effect Meanwhile(params Effect[] row) => new Effects.Meanwhile { Then = Effect.Free(row) };
    protected static Effects.If If(Func<bool> test, params Effect[] then) => new(test) { Then = then };

    /// <summary>For a paper that can be read where it lies: <c>Pick(1, button, note, Note, AtSight(Clue("…")))</c>.</summary>
    protected static Effect AtSight(params Effect[] then) => new Effects.AtSight { Then = then };

    protected static Effect Toggle(params SceneObject[] things) => new Effects.Toggle(things);
    protected static Effect Only(SceneObject[] things, int number) => new Effects.Only(things, number);
    protected static Effect Volume(Loop loop, double to, double seconds = 0) => new Effects.Volume(loop, to, seconds);

    protected static Effect Needs(int item, params Effect[] refuses) => new Effects.Needs(item, IsKept: false) { Then = refuses };
    protected static Effect Keeps(int item, params Effect[] refuses) => new Effects.Needs(item, IsKept: true) { Then = refuses };
    protected static Effect Take(ItemPiece item, SceneObject? from = null) => new Effects.Take(item, from);
    protected static Effect UseUp(int item) => new Effects.UseUp(item);

    /// <summary>Leaves only a shadow of the item in the bar. For a key that stays in the last door, but belongs to the player until the level ends.</summary>
    protected static Effect Lend(int item) => Call(() =>
    {
        Inventory.instance.PutAway();
        Inventory.instance.GetItemById(item)?.ShowLent(true);
    });

    protected static Effect Do(int k, int value = 0) => new Effects.Do(null, k, () => value);

    /// <summary>Does a step whose number is known only in play: <c>Do(3, () => coins + 1)</c>.</summary>
    protected static Effect Do(int k, Func<int> value) => new Effects.Do(null, k, value);

    /// <summary>Does a step of another view. For example, a door opens there once this view has closed.</summary>
    protected static Effect Do<TView>(int k, int value = 0) where TView : RoomPart => new Effects.Do(typeof(TView), k, () => value);
    protected static Effect Do<TView>(int k, Func<int> value) where TView : RoomPart => new Effects.Do(typeof(TView), k, value);
    protected static Effect Save(int k, int value = 0) => new Effects.Save(k, () => value);
    protected static Effect Save(int k, Func<int> value) => new Effects.Save(k, value);

    /// <summary>Finishes a step of the walkthrough in this view. With a second number, only that many of its actions are done.</summary>
    protected static Effect Finish(int step, int? actions = null) => new Effects.Finish(step, actions);
    protected static Effect Clue(string key, Func<string>? value = null) => new Effects.Clue(key, value);

    /// <summary>Removes a clue from the notebook, because it is no longer true.</summary>
    protected static Effect Forget(string clue) => new Effects.Forget(clue);

    /// <summary>Shows a clue's picture, as the notebook does.</summary>
    protected static Effect Read(string clue) => Call(() => GameManager.instance!.showGameInfo(clue));
    protected static Effect Sound(string name, params double[] at) => new Effects.Sound(name, at);
    protected static Effect Replay(Anim clip) => new Effects.Replay(clip);
    protected static Effect Tell(string phrase) => new Effects.Tell(phrase);
    protected static Effect Say(int list, params Effect[] then) => new Effects.Say(list) { Then = then };

    /// <summary>Says "It doesn't work like this" if the player tried an item.</summary>
    protected static Effect Refuse() => new Effects.Refuse();

    /// <summary>Says "It doesn't work like this", even if the player tried no item.</summary>
    protected static Effect CantDo() => new Effects.Refuse(ToBareHand: true);

    /// <summary>Says "Not yet. Something else comes first", for an item that only the level's own code takes.
    /// If a row asks for the item later, <see cref="Refuse"/> says so by itself.</summary>
    protected static Effect NotYet() => Call(() => ShowTextInfo.instance.ShowTooEarly());

    /// <summary>Says "First look for the clue".</summary>
    protected static Effect ClueFirst() => Call(() => ShowTextInfo.instance.ShowClueFirst());

    /// <summary>Says "Solve this puzzle!". Use it for a lock that is played like a game. Games say it by themselves.</summary>
    protected static Effect SolveThis() => Call(() => ShowTextInfo.instance.showPlayGame());
    protected static Effect Close() => new Effects.Close();

    /// <summary>Takes the player to any view of the level, by its class: back to the room, into another close-up or into another room.</summary>
    protected static Effect Open<TView>() where TView : RoomPart => new Effects.Open(typeof(TView));
    protected static Effect EndLevel() => new Effects.EndLevel();
    protected static Effect Try(Keys code, params Effect[] ifWrong) => new Effects.Try(code) { Then = ifWrong };
    protected static Effect Lead(Action what) => new Effects.Lead(what);
    protected static Effect Call(Action what) => new Effects.Call(what);
    protected static Effect Ready(GameBase game) => new Effects.Ready(game);

    /// <summary>For the next of several boards: a player who pays skips them all.</summary>
    protected static Effect SkipToo(GameBase next) => new Effects.SkipToo(next);
    protected static Effect ShowSolved(ISolvable puzzle) => new Effects.ShowSolved(puzzle);

    /// <summary>True if the player found the level's star, now or in an earlier game. The level then no longer shows it.</summary>
    protected internal static bool StarIsTaken() => !QVData.instance.GetLevelStarIsHave();

    /// <summary>True if the item is in the bar and has all its pieces.</summary>
    protected static bool Has(int item) => Inventory.instance.checkCanUseToolById(item);

    /// <summary>True if the player has selected the item.</summary>
    protected static bool InHand(int item) => Inventory.instance.selectItemId == item;

    /// <summary>True if a step of the walkthrough in this view is finished.</summary>
    protected bool Finished(int step) => step < WalkthroughSteps.Count && WalkthroughSteps[step].HasFinish;

    /// <summary>True until the player has done anything here that is saved.</summary>
    protected bool IsUntouched => RoomDataController.instance.GetRoomStepsById(id) == null;

    /// <summary>True if all these steps of this view are done.</summary>
    public bool Did(params int[] steps) =>
        RoomDataController.instance.GetRoomStepsById(id) is { } saved
        && steps.All(k => saved.Chunk(2).Any(step => step[0] == k && step[^1] != RowRunner.Undone));
}
