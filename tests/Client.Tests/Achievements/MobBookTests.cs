public sealed class MobBookTests : FieldTest
{
    const int Bell = 1, Ram = 2, Fox = 3, Rise = 5, Steps = 6;

    static GlobalResources Tables => GlobalResources.instance;

    public MobBookTests()
    {
        BuiltContent.LoadTexts(LanguageType.English);
        Tables.monsterData.Fill(Monster(Bell, "Bell", race: 1), Monster(Ram, "Ram", race: 2), Monster(Fox, "Fox", race: 2));
        Tables.monsterRaceData.Fill(new MonsterRaceElement { id = 1, name = "Plant", display_mobbook = true },
            new MonsterRaceElement { id = 2, name = "Beast", display_mobbook = true });
        Tables.fieldData.Fill(new FieldElement { field_no = Rise, field_jname = "Rise" }, new FieldElement { field_no = Steps, field_jname = "Steps" });
        Tables.fieldMonsterData.Fill(Home(Rise, Ram), Home(Rise, Bell), Home(Steps, Fox));
        Tables.monsterCollectsData.Fill(new MonsterCollectsElement { monster_no = Bell }, new MonsterCollectsElement { monster_no = Ram },
            new MonsterCollectsElement { monster_no = Fox });
        Tables.mainTowerTransportData.Fill(new MainTowerTransportElement { transportId = 1, mapId = Rise },
            new MainTowerTransportElement { transportId = 2, mapId = Steps, condition1Type = MainTowerTransportElement.ConditionType.Quest, unlock_condition_id1 = 99 });
    }

    [Fact]
    public void MonsterBookListsOnlyMonstersOfUnlockedMaps()
    {
        var book = MobBookController.Create();
        Settle();
        Assert.Equal(["Rise"], Bars<TextBar>(book).Select(bar => bar.text.Value));
        Click(Bars<TextBar>(book)[0].button);
        Settle();
        var detail = (FrameWindowControllerAbstract)book.frameWindowNavigation.currentWindow!;
        Assert.Equal(["Ram", "Bell"], Bars<TextToggleBar>(detail).Select(bar => bar.text.Value.Split('\n')[0]));
        Click(Bars<TextToggleBar>(detail)[1].toggle);
        Assert.Equal("Bell", Part<Text>(detail.currentCategoryInfo!.contentView!, "mobNameText").Value);

        // Clicking another tab leads from a monster's page back to the list of monsters.
        Click(detail.FindCategoryInfoById(MobBookController.Category.Race)!.categoryView.button);
        Settle();
        Assert.Same(book, book.frameWindowNavigation.currentWindow);
        Assert.Equal(["Plant", "Beast"], Bars<TextBar>(book).Select(bar => bar.text.Value));
        Click(Bars<TextBar>(book)[1].button);
        Settle();
        detail = (FrameWindowControllerAbstract)book.frameWindowNavigation.currentWindow!;
        Assert.Equal(["Ram"], Bars<TextToggleBar>(detail).Select(bar => bar.text.Value.Split('\n')[0]));

        // The page says that there is no monster with the element fire yet.
        Click(detail.FindCategoryInfoById(MobBookController.Category.Element)!.categoryView.button);
        Settle();
        Click(Bars<TextBar>(book)[1].button);
        Settle();
        detail = (FrameWindowControllerAbstract)book.frameWindowNavigation.currentWindow!;
        Assert.True(Part<Text>(detail.currentCategoryInfo!.contentView!, "emptyText").Object.ActiveInHierarchy);
    }

    public override void Dispose()
    {
        DataAbstract[] tables =
            [Tables.monsterRaceData, Tables.fieldData, Tables.fieldMonsterData, Tables.monsterCollectsData, Tables.mainTowerTransportData];
        foreach (var table in tables)
            table.Clear();
        base.Dispose();
    }

    static MonsterElement Monster(int no, string name, byte race) => new() { monster_no = no, monster_jname = name, race = race };

    static FieldMonsterElement Home(int field, int monster) => new() { field_no = field, monster_no = monster };

    static List<T> Bars<T>(FrameWindowControllerAbstract window) where T : Component => window.currentCategoryInfo!.contentView!.Object.GetAllBelow<T>();
}
