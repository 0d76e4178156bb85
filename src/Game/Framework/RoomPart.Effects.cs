namespace Latchlight;

// The words for effects. What is in the brackets after them follows at their end.
public abstract partial class RoomPart
{
    protected static Effect Show(params SceneObject[] things) => new Effects.Show(things);
    protected static Effect Hide(params SceneObject[] things) => new Effects.Hide(things);
    protected static Effect Enable(params BaseButton[] buttons) => new Effects.Enable(buttons);
    protected static Effect Disable(params BaseButton[] buttons) => new Effects.Disable(buttons);
    protected static Effect Set(Action look) => new Effects.Set(look);

    protected static Effect Play(Anim clip, params Effect[] then) => new Effects.PlayClip(clip) { Then = then };

    /// <summary>A longer story, told in pictures. A tap goes on to the next.</summary>
    /// <param name="pictures">Where each begins, as a part of the clip.</param>
    protected static Effect Play(Anim clip, float[] pictures, params Effect[] then) => new Effects.PlayClip(clip) { Pictures = pictures, Then = then };

    protected static Effect Rewind(Anim clip, params Effect[] then) => new Effects.Rewind(clip) { Then = then };
    protected static Effect Fade(SceneObject? from, SceneObject? to, double seconds, params Effect[] then) => new Effects.Fade(from, to, seconds) { Then = then };
    protected static Effect Move(Func<Tween> way, Action stays, params Effect[] then) => new Effects.Move(way, stays) { Then = then };

    /// <summary>Turns a side of something that turns in space to us.</summary>
    protected static Effect Face(Turned thing, float yaw, float pitch, params Effect[] then) => Move(() => thing.Face(yaw, pitch), () => thing.Stand(yaw, pitch), then);

    /// <summary>A thing goes away from us, and its view closes.</summary>
    protected static Effect BackAway(Turned thing) => Move(thing.BackAway, () => { }, Close());

    /// <summary>Moves a piece of it: <c>Shift(lid, new(yaw: 110), Show(key))</c>.</summary>
    protected static Effect Shift(SceneObject piece, Stance to, params Effect[] then) => Move(() => piece.Whole!.Shift(piece, to, .6), () => piece.Whole!.Put(piece, to), then);

    protected static Effect After(double seconds, params Effect[] then) => new Effects.After(seconds) { Then = then };
    protected static Effect UntilLeft(params Effect[] then) => new Effects.UntilLeft { Then = then };
    protected static Effect Meanwhile(params Effect[] row) => new Effects.Meanwhile { Then = Effect.Free(row) };
    protected static Effects.If If(Func<bool> test, params Effect[] then) => new(test) { Then = then };

    /// <summary>Of a thing that lies open to be read: <c>Pick(1, button, note, Note, AtSight(Clue("…")))</c>.</summary>
    protected static Effect AtSight(params Effect[] then) => new Effects.AtSight { Then = then };

    protected static Effect Toggle(params SceneObject[] things) => new Effects.Toggle(things);
    protected static Effect Only(SceneObject[] things, int number) => new Effects.Only(things, number);
    protected static Effect Volume(Loop loop, double to, double seconds = 0) => new Effects.Volume(loop, to, seconds);

    protected static Effect Needs(int item, params Effect[] refuses) => new Effects.Needs(item, IsKept: false) { Then = refuses };
    protected static Effect Keeps(int item, params Effect[] refuses) => new Effects.Needs(item, IsKept: true) { Then = refuses };
    protected static Effect Take(int row, SceneObject? from = null) => new Effects.Take(row, from);
    protected static Effect UseUp(int item) => new Effects.UseUp(item);

    protected static Effect Do(int k, int value = 0) => new Effects.Do(null, k, () => value);

    /// <summary>A step that carries a number which is only known in play: <c>Do(3, () => coins + 1)</c>.</summary>
    protected static Effect Do(int k, Func<int> value) => new Effects.Do(null, k, value);

    /// <summary>A step of another view: a door opens there, once this view has closed.</summary>
    protected static Effect Do<TView>(int k, int value = 0) where TView : RoomPart => new Effects.Do(typeof(TView), k, () => value);
    protected static Effect Do<TView>(int k, Func<int> value) where TView : RoomPart => new Effects.Do(typeof(TView), k, value);
    protected static Effect Save(int k, int value = 0) => new Effects.Save(k, () => value);
    protected static Effect Save(int k, Func<int> value) => new Effects.Save(k, value);

    /// <summary>Finishes a step of the walkthrough in this view, or only so many of its actions.</summary>
    protected static Effect Finish(int step, int? actions = null) => new Effects.Finish(step, actions);
    protected static Effect Clue(string key, Func<string>? value = null) => new Effects.Clue(key, value);

    /// <summary>A clue is no longer true: it leaves the notebook.</summary>
    protected static Effect Forget(string clue) => new Effects.Forget(clue);

    /// <summary>A clue's picture opens before the player, as it does from the notebook.</summary>
    protected static Effect Read(string clue) => Call(() => GameManager.instance!.showGameInfo(clue));
    protected static Effect Sound(string name, params double[] at) => new Effects.Sound(name, at);
    protected static Effect Replay(Anim clip) => new Effects.Replay(clip);
    protected static Effect Tell(string phrase) => new Effects.Tell(phrase);
    protected static Effect Say(int list, params Effect[] then) => new Effects.Say(list) { Then = then };

    /// <summary>"It doesn't work like this", if a thing was tried.</summary>
    protected static Effect Refuse() => new Effects.Refuse();

    /// <summary>"It doesn't work like this", also to a bare hand.</summary>
    protected static Effect CantDo() => new Effects.Refuse(ToBareHand: true);

    /// <summary>"First look for the clue": the thing is known by what is still unread.</summary>
    protected static Effect ClueFirst() => Call(() => ShowTextInfo.instance.ShowClueFirst());

    /// <summary>"Solve this puzzle!": for a lock that is played like a game. Games say it by themselves.</summary>
    protected static Effect SolveThis() => Call(() => ShowTextInfo.instance.showPlayGame());
    protected static Effect Close() => new Effects.Close();

    /// <summary>Takes the player to any view of the level, by its class: back to the room, into another close-up, into another room.</summary>
    protected static Effect Open<TView>() where TView : RoomPart => new Effects.Open(typeof(TView));
    protected static Effect EndLevel() => new Effects.EndLevel();
    protected static Effect Try(Keys code, params Effect[] ifWrong) => new Effects.Try(code) { Then = ifWrong };
    protected static Effect Lead(Action what) => new Effects.Lead(what);
    protected static Effect Call(Action what) => new Effects.Call(what);
    protected static Effect Ready(GameBase game) => new Effects.Ready(game);
    protected static Effect ShowSolved(ISolvable puzzle) => new Effects.Solved(puzzle);

    /// <summary>The level's star was found, now or when it was played before: nothing in the level shows it any more.</summary>
    protected static bool StarIsTaken() => !QVData.instance.GetLevelStarIsHave();

    /// <summary>The thing is in the bar, and whole.</summary>
    protected static bool Has(int item) => Inventory.instance.checkCanUseToolById(item);

    /// <summary>The player has chosen it.</summary>
    protected static bool InHand(int item) => Inventory.instance.selectItemId == item;

    /// <summary>A step of the walkthrough in this view is finished.</summary>
    protected bool Finished(int step) => step < Steps.Count && Steps[step].HasFinish;

    /// <summary>All these steps of this view were done: they are kept. Without a number: any at all.</summary>
    public bool Did(params int[] steps) =>
        RoomDataController.instance.GetRoomStepsById(id) is { } saved && steps.All(k => saved.Chunk(2).Any(step => step[0] == k && step[^1] != Undone));
}
