/// <summary>Rises a level, follows the sign on the main screen and spends the points.</summary>
public sealed class GrowthJourneyTests : HuntJourney
{
    const int FirstBlow = 1;

    [Fact]
    public void PointsOfANewLevelMakeBlowsHarder()
    {
        EnterField();
        WalkToMeadow();
        while (Own.playerStatus.level == 1)
            Fight(Dewbell);
        Until(() => MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.LevelUp), "the sign of a new level", seconds: 5);
        // Measured after the level has risen, so that the comparison at the end shows what the
        // spent points add and not what the level adds.
        var before = Blow();

        Settle();
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.LevelUp, forceExec: false);
        Until(() => Scenes.FindComponent<StatusContentViewController>() is { statusInfo.inStatPt: 3 }, "the status", seconds: 5);
        Settle();
        Click(Scenes.FindComponent<StatusContentView>()!.statusUpButton);
        Until(() => Scenes.FindComponent<StatusUpBar>() is not null, "the points", seconds: 5);
        Settle();
        var page = Scenes.FindComponent<StatusUpContent>()!;
        // The bars are looked up anew for each click, and the first active one gets the point. The
        // checks below expect a strength of 4 and no points left, so the three clicks must spend
        // the 3 points on strength.
        for (var i = 0; i < 3; i++)
            Click(Scenes.FindComponents<StatusUpBar>().First(bar => bar.Object.Active).plusButton);
        Assert.Equal("0", page.statusPointValueText.Value);
        Click(page.okButton);
        AnswerYes();
        Until(() => Scenes.FindComponent<StatusContentViewController>() is { statusInfo: { inBaseSTR: 4, inStatPt: 0 } }, "the new status", seconds: 5);
        Settle();
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible, "the main screen", seconds: 5);
        Settle();

        Assert.False(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.LevelUp));
        Assert.True(Blow() > before);
        // A new login shows that the strength and the spent points outlast the session.
        LogOut();
        EnterField();
        Assert.Equal((4, 0), (Own.playerStatus.statusStr, Own.playerStatus.statusPoint));
    }

    /// <summary>What the first blow of a row does to a dewbell, in the middle of a fight.</summary>
    double Blow()
    {
        // A fight may bring no blow that counts, so fights go on until one does. This also keeps
        // Average from throwing on an empty list. Blows of 10 and 13 would give 11.5.
        List<long> damage = [];
        Net.packetRecieveEvent += Note;
        while (damage.Count == 0)
            Fight(Dewbell);
        Net.packetRecieveEvent -= Note;
        return damage.Average();

        void Note(int type, ResponsePacket packet)
        {
            // Critical hits, later blows of a row and blows of other players would distort the
            // average, so they are left out.
            if (packet is HitSkillResponsePacket { criticaled: false, inHitAreaNo: FirstBlow } hit && hit.res_owner_seat_no == Own.seatId)
                damage.Add(hit.inDamage);
        }
    }
}
