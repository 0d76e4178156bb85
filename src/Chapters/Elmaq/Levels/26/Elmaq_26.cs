// Level 26: gas hatches three tin eggs, power wakes a tin stork, a balloon gives back her wing, and she flies after the others.

sealed class Elmaq_26 : RoomPart
{
    SceneObject[] goHide0, goAniOpenHides1, goShow5, tranMoves;
    Anim aniOpen0, aniOpen1, aniOpen11, aniOpen2, aniOpen3, aniOpen4, aniOpen5, aniOpen6; ClickButton nextButton;
    SceneObject goShow6, goHide7, goHide8, goHide9, goHide10, goShow11, goHide11, goShow12, goHide12, goShow13, goShow14, goShow15, goShow16,
        goShow17, goHide17, goShow18, goHide18, goHide19;

    protected override void Init()
    {
        Loop("yek26_SaoMiao");
        Loop("yek26_FuDong", whileSeen: aniOpen11);
        Step(0, Play(aniOpen0)).Update(Told.ThenPlays);
        Step(1, Hide(aniOpen0), Show(goAniOpenHides1), Play(aniOpen1, Hide(goAniOpenHides1), Show(aniOpen11), Tell("26", 16, 1)), Hide(Goto[0], Goto[5])).Update(Told.ThenPlays);
        Step(2, Play(aniOpen2)).Update(Told.ThenPlays);
        Step(3, Play(aniOpen3)).Update(Told.ThenPlays);
        Step(4, Play(aniOpen4)).Update(Told.ThenPlays);
        Step(5, Show(goShow5), Hide(aniOpen11), Play(aniOpen5, Hide(goShow5)), Show(nextButton)).Update(Told.ThenPlays);
        Step(6, Hide(goHide0), Hide(aniOpen0, aniOpen6), Show(goAniOpenHides1), Show(goShow6)).Update();
        Step(7, Hide(goHide7)).Update();
        Step(8, Hide(goHide8)).Update();
        Step(9, Hide(goHide9)).Update();
        Step(10, Hide(goHide10)).Update();
        Step(11, Show(goShow11), Hide(goHide11)).Update();
        Step(12, Show(goShow12), Hide(goHide12)).Update();
        Step(13, Show(goShow13)).Update(Told.ThenPlays);
        Step(14, Show(goShow14)).Update(Told.ThenPlays);
        Step(15, Show(goShow15)).Update(Told.ThenPlays);
        Step(16, Show(goShow16)).Update(Told.ThenPlays);
        Step(17, Show(goShow17), Hide(goHide17)).Update();
        Step(18, Show(goShow18), Hide(goHide18)).Update();
        Step(19, Hide(goHide19)).Update();
        Step(20, Mirror).Update(Told.Look);
        Exit(nextButton);
    }

    /// The small pipe wall shows each tile where the large one has it.
    void Mirror(int tile) => tranMoves[tile].Position = PipeGame.PlaceOf(View<Elmaq_26_5>().Pipes.Cells[tile]);
}

sealed class Elmaq_26_0 : RoomPart      // the nest: what the warm eggs hold
{
    SceneObject[] mc, goHides, goShows; ClickButton[] GetMc;

    protected override void Init()
    {
        Step(10, Show(goShows[0]), Show(GetMc[0]), Hide(goHides[0]));
        Step(11, Show(goShows[1]), Show(GetMc[1]), Hide(goHides[1]));
        Step(12, Show(goShows[2]), Show(GetMc[2]), Hide(goHides[2]));
        On(Told(0), egg => Do(10 + egg));
        Pick(0, GetMc[0], mc[0], row: Item.Card, hint: 0, Tell("26", 7));
        Pick(1, GetMc[1], mc[1], row: Item.Ball, hint: 1, Tell("26", 8));
        Pick(2, GetMc[2], mc[2], row: Item.Notebook, hint: 2, Tell("26", 9), Clue("Elmaq_26_GameInfo0"));
    }
}
