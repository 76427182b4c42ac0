/// <summary>Players can spend status points on their character's values and take them back.</summary>
public sealed class GrowthJourneyTests : HuntJourney
{
    /// <summary>
    /// FirstBlow is compared with the hit area number of a hit, and SecondThoughts is the item
    /// number of what resets points.
    /// </summary>
    const int FirstBlow = 1, SecondThoughts = 101010104;

    static StatusUpContent Points => Scenes.FindComponent<StatusUpContent>()!;

    [Fact]
    public void StrengthPointsFromLevelUpIncreaseAttackDamage()
    {
        EnterField();
        WalkToMeadow();
        while (Own.playerStatus.level == 1)
            Fight(Dewbell);
        Until(() => MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.LevelUp), "the sign of a new level", seconds: 5);
        // The first measurement comes after the level-up and before the points are spent, so that
        // the later comparison does not set level 1 against level 2.
        var before = Blow();

        Settle();
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.LevelUp, forceExec: false);
        OpenPoints();
        // One level-up brings three points. Three clicks use them up and raise strength from 1 to
        // 4, which the checks below expect.
        for (var i = 0; i < 3; i++)
            Click(Line(StatusUpData.StatusType.STR).plusButton);
        Assert.Equal("0", Points.statusPointValueText.Value);
        Click(Points.okButton);
        AnswerYes();
        // The pattern also fails while the page is missing or has no status yet, so the wait
        // covers the way to the server and back.
        Until(() => Scenes.FindComponent<StatusContentViewController>() is { statusInfo: { inBaseSTR: 4, inStatPt: 0 } }, "the new status", seconds: 5);
        Settle();
        // The status page has to be closed and the main screen back before Blow can fight again.
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible, "the main screen", seconds: 5);
        Settle();

        Assert.False(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.LevelUp));
        Assert.True(Blow() > before);
        LogOut();
        // A fresh login shows that strength 4 and 0 free points were stored, and not merely
        // displayed.
        EnterField();
        Assert.Equal((4, 0), (Own.playerStatus.statusStr, Own.playerStatus.statusPoint));
    }

    [Fact]
    public void ResetItemLetsPlayerRedistributeStatusPoints()
    {
        EnterField();
        Settle();
        var character = OnServer!.Character;
        character.Level = 11;
        // Strength 31 with no free points fits level 11: a base of 1 and ten level-ups of three
        // points. Moving one point must then give strength 30 and vitality 2.
        character.Str = 31;
        character.StatusPoints = 0;
        OnServer.Bag.Add(Server.Tables.itemData.Find(SecondThoughts)!, 1);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.STATUS);
        OpenPoints();
        Click(Line(StatusUpData.StatusType.STR).minusButton);
        Click(Line(StatusUpData.StatusType.VIT).plusButton);
        Click(Points.okButton);
        // With lowered values, the button leads to a list of items instead of a plain question.
        // Waiting for exactly one entry also makes the call of Single below valid.
        Until(() => Scenes.FindComponent<ItemListContentView>() is { itemList.displayItemUniqueNoCount: 1 }, "the cups", seconds: 5);
        Settle();
        var list = Scenes.FindComponent<ItemListContentView>()!;
        Click(list.itemList.dispAreaCellDic.Values.Single());
        Settle();
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        AnswerYes();
        Until(() => Scenes.FindComponent<StatusContentViewController>() is { statusInfo: { inBaseSTR: 30, inBaseVIT: 2 } }, "the new status", seconds: 5);
        // The reset must use up the item, so none may be left in the bag on the server.
        Assert.DoesNotContain(Server.Items.In((int)InventoryType.BAG, character), item => item.No == SecondThoughts);
    }

    void OpenPoints()
    {
        Until(() => Scenes.FindComponent<StatusContentViewController>() is { statusInfo: not null }, "the status", seconds: 5);
        Settle();
        Click(Scenes.FindComponent<StatusContentView>()!.statusUpButton);
        // Line picks rows by position, so the five rows must be active before a test asks for one.
        Until(() => Points.Exists() && Points.statusBarRoot.Children.Count(line => line.Active) == 5, "the points", seconds: 5);
        Settle();
    }

    /// <summary>
    /// The numeric value of the type serves as the index among the active rows, so the rows must
    /// stand in the order of the enum. A missing row makes ElementAt throw.
    /// </summary>
    static StatusUpBar Line(StatusUpData.StatusType type) =>
        Points.statusBarRoot.Children.Where(line => line.Active).ElementAt((int)type).Get<StatusUpBar>()!;

    /// <summary>Average damage of the first hit of an attack combo against a dewbell, measured during a fight.</summary>
    double Blow()
    {
        List<long> damage = [];
        Net.packetRecieveEvent += Note;
        // A fight may bring nothing but critical first hits, which are not noted. It is repeated
        // until there is at least one number, because Average throws on an empty list.
        while (damage.Count == 0)
            Fight(Dewbell);
        // Without this, the handler of the first measurement would still run during the second
        // one.
        Net.packetRecieveEvent -= Note;
        return damage.Average();

        void Note(int type, ResponsePacket packet)
        {
            // Critical hits, later hits of the combo and hits by others would distort the average,
            // so they are left out.
            if (packet is HitSkillResponsePacket { criticaled: false, inHitAreaNo: FirstBlow } hit && hit.res_owner_seat_no == Own.seatId)
                damage.Add(hit.inDamage);
        }
    }
}
