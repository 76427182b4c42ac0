/*
 * Takes a blade through its awakening at Tolla's, first without the crystal that it needs and then
 * with everything. The server's side is prepared directly, with level, money, blades and stones,
 * while the awakening itself goes through the client's windows. At the end the worn blade and the
 * bag are read from the server.
 */
using GELM;
using EquipParts = EquipListResponsePacket.EquipParts;

/// <summary>Somebody wakes what sleeps in his blade, and gives it an element and an enemy.</summary>
public sealed class AwakeningJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, RiftStone = 4030021, Crystal = 4030031;

    Character Me => OnServer!.Character;
    /// <summary>
    /// Looks the item up anew at each use, so it shows the state after the awakening too.
    /// </summary>
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void ABladeIsAwakenedWithItsTwin()
    {
        EnterField();
        Settle();
        BeFarAlong();
        Give(Blade, 1);
        foreach (var blade in Server.Items.In((int)InventoryType.BAG, Me).Where(item => item.No == Blade))
        {
            blade.Level = 5;
            Server.Items.Save(blade);
        }
        Give(RiftStone, 3);

        Visit("Tolla");
        Choose<Button>("Awaken");
        Window<ItemListContentView>();
        Command(Blade, "Awaken");
        var page = Window<EquipArousalContentView>();
        Assert.False(page.arousalButton.Interactable);
        Leave();

        Give(Crystal, 1);
        Command(Blade, "Awaken");
        page = Window<EquipArousalContentView>();
        Choose<Button>("Pick one");
        Settle();
        Command(Blade, "OK");
        Until(() => page.arousalButton.Interactable, "all that it takes", seconds: 5);
        Click(page.arousalButton);
        AnswerYes();
        Until(() => Messages.Exists(message => message.StartsWith("It is stronger in every way now.")), "the awakening", seconds: 20);
        // The awakening sets the level back from 5 to 1, and uses up one of the three stones and
        // the only crystal.
        Assert.Equal((1, 1, 2, 0), (Worn.Arousals, Worn.Level, Count(RiftStone), Count(Crystal)));
        Until(() => Scenes.FindComponent<FrameWindowController>() is null, "the end of the list", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    void BeFarAlong()
    {
        (Me.Level, Me.Money) = (20, 20000);
        OnServer!.ShowStatus();
        Until(() => Own.playerStatus.level == 20, "the level", seconds: 5);
    }
}
