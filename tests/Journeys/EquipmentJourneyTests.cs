/*
 * Plays one change of weapon through the client's own screens. The bow is put into the bag on the
 * server, chosen in the client's list, and then looked for on both sides. The hunt and the second
 * login come last, because they only prove something once the bow is worn.
 */
using GELM.IntegrateEquip;

/// <summary>Puts on a better weapon and goes hunting with it.</summary>
public sealed class EquipmentJourneyTests : HuntJourney
{
    const int Blade = 2010011, Bow = 2010031;

    ItemElement Kind(int no) => Server.Tables.itemData.Find(no)!;
    static EquipContentView Page => Scenes.FindComponent<EquipContentView>()!;

    [Fact]
    public void ABetterWeaponIsPutOnHitsHarderAndStaysOn()
    {
        EnterField();
        Settle();
        OnServer!.Character.Level = 3;
        OnServer.Bag.Add(Kind(Bow), 1);
        // Both values have to be read before the change, because the waits below compare with
        // them: attack power on the server, Inspection on the client.
        var (before, power) = (OnServer.Status.inAtkToMob, Own.playerStatus.Inspection);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        Until(() => Page.Exists() && Page.equipButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Settle();
        Click(Page.equipButton);
        Until(() => Scenes.FindComponent<ItemListContentView>() is { itemList.displayItemUniqueNoCount: 2 }, "what there is to choose", seconds: 5);
        Settle();
        var list = Scenes.FindComponent<ItemListContentView>()!;
        Click(list.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Bow));
        Settle();
        // The expected text is the bow's atkToPlayer minus the blade's behind a fixed plus sign,
        // so the bow has to stay the stronger one in the item table.
        Assert.Contains($"(+{Kind(Bow).atkToPlayer - Kind(Blade).atkToPlayer})", list.chosen.DescriptionText.Value);
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        Until(() => OnServer.Status.inAtkToMob > before && Own.avatarDisplay.rightweapon_id_org == Bow, "the bow", seconds: 5);
        Settle();
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible && !Page.Exists() && Own.playerStatus.Inspection > power, "the main screen", seconds: 10);
        Settle();

        WalkToMeadow();
        Fight(Dewbell);
        LogOut();
        EnterField();
        Net.AvatarUpdate(Own);
        Until(() => Own.avatarDisplay.rightweapon_id_org == Bow, "the same look", seconds: 10);
        Assert.Empty(Messages);
    }
}
