/*
 * Equips a ring through the equipment screen and compares the HP row of the bonus list before and
 * after, then starts a timed effect on the server and checks that its row comes and goes. Effects
 * opens the list from the equipment screen and hands over to Read, which turns the visible cells
 * into names and values and closes the window with Escape. Effects therefore needs the equipment
 * screen to be open, while Read also works on a list opened elsewhere, as in the last step from
 * the profile window.
 */
using GELM;
using GELM.IntegrateEquip;

/// <summary>After a ring is equipped, the list of the character's bonuses includes the ring.</summary>
public sealed class BonusListJourneyTests : FieldJourney
{
    const int Ring = 3040011;

    static EquipContentView Equipment => Scenes.FindComponent<EquipContentView>()!;

    [Fact]
    public void BonusListShowsEquipmentAndTemporaryBonusesUntilTheyEnd()
    {
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Ring)!, 1);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        Until(() => Equipment.Exists() && Equipment.equipButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Settle();
        // The ring already lies in the bag at this point, so the later difference comes from
        // wearing it and not from owning it.
        var before = Effects();
        var gain = Server.Tables.itemData.Find(Ring)!.adjustHP;

        Click(Equipment.categoryCells.Single(cell => cell.equipGroup == EquipGroup.Accessory1).button);
        Settle();
        Click(Equipment.equipButton);
        Until(() => Scenes.FindComponent<ItemListContentView>() is { itemList.displayItemUniqueNoCount: 1 }, "the ring", seconds: 5);
        Settle();
        var list = Scenes.FindComponent<ItemListContentView>()!;
        Click(list.itemList.dispAreaCellDic.Values.Single());
        Settle();
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        Until(() => OnServer.Character.Worn.ContainsKey(EquipListResponsePacket.EquipParts.Accessory1), "the ring on a finger", seconds: 5);
        Settle();
        // A missing HP row counts as 0 before the ring is worn. Afterwards the row must exist,
        // because the indexer throws without it.
        Assert.Equal(int.Parse(before.GetValueOrDefault("HP", "0")) + gain, int.Parse(Effects()["HP"]));

        OnServer.Afflictions.Take(new("upAtkRate", [30, 20]), OnServer, 0, Server.Time);
        Assert.Equal("30.00%", Effects()["Physical damage"]);
        Until(() => OnServer.Afflictions.Share("upAtkRate") == 0, "silence after the song", seconds: 30);
        Assert.DoesNotContain("Physical damage", Effects().Keys);

        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible && !Equipment.Exists(), "the main screen", seconds: 10);
        Settle();
        ProfileWindowController.Create(Own.playerNo);
        Until(() => Scenes.FindComponent<StatusContentView>().Exists(), "the profile", seconds: 5);
        Settle();
        Choose<Button>("Effects");
        Assert.Contains("HP", Read().Keys);
    }

    Dictionary<string, string> Effects()
    {
        Click(Equipment.buffStatusButton);
        return Read();
    }

    /// <summary>Reads the open list of bonuses, and closes its window.</summary>
    Dictionary<string, string> Read()
    {
        // The page can exist before its rows do, so the wait also asks for more than three groups
        // below it.
        Until(() => Scenes.FindComponent<CorrectionEffectCellListContentView>() is { } page
            && page.parameterListView.Object.GetAllBelow<ParameterListCellGroup>().Count > 3, "the effects", seconds: 5);
        Settle();
        var rows = new Dictionary<string, string>();
        foreach (var block in Scenes.FindComponents<ParameterListCellBlock>().Where(block => block.Object.ActiveInHierarchy))
        {
            var cells = block.Object.GetAllBelow<ParameterListCell>().Where(cell => cell.Object.ActiveInHierarchy).ToArray();
            // A block lists its names first and then its values, so the halves are paired: with
            // six cells, cell 0 goes with cell 3, 1 with 4 and 2 with 5. If a name comes up again
            // in a later block, TryAdd keeps the first value instead of throwing.
            foreach (var (name, value) in cells[..(cells.Length / 2)].Zip(cells[(cells.Length / 2)..]))
                rows.TryAdd(name.labelText.Value, value.currentText.Value);
        }
        Press(KeyCode.Escape, 0.1);
        Settle();
        return rows;
    }
}
