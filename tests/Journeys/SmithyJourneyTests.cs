/*
 * Improves the blade in the player's hand by awakening, refining and evolving it. The first test
 * works through the bag's commands and compares materials before and after. The second runs the
 * evolution as a coroutine on the client's own data objects, then follows the result to the
 * server, the player's avatar and another player. Both change the worn item directly on the server
 * first, and need ShowStatus before the client knows the new level and money.
 */
using System.Collections;
using Equip;
using static EquipListResponsePacket;

/// <summary>Makes a worn blade better in the ways of a smith.</summary>
public sealed class SmithyJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, EmberCleaver = 2010013, Spool = 4030013, Thimble = 4010061, LampDust = 4010031, RiftStone = 4030021, Crystal = 4030031;

    Character Me => OnServer!.Character;
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void ABladeIsAwakenedAndRefinedSeveralTimesInARow()
    {
        EnterField();
        Settle();
        var blade = Worn;
        // Changing the number turns the starting blade into a Tidecutter that is already worn,
        // with no need to evolve it first.
        blade.No = Tidecutter;
        Server.Items.Save(blade);
        (Me.Level, Me.Money) = (20, 20000);
        OnServer!.ShowStatus();
        // Two Blades and one EmberCleaver are the three pieces that the three awakenings consume.
        foreach (var (item, count) in new[] { (Blade, 2), (EmberCleaver, 1), (Spool, 20), (RiftStone, 9), (Crystal, 9), (Thimble, 9), (LampDust, 9) })
            Give(item, count);
        // Taken after the new level is in force, so that the later difference comes from the
        // awakenings alone.
        var strength = OnServer.Status.inRevisionSTR;

        OpenBag();
        Command(Tidecutter, "Awaken");
        Confirm("Awaken it 3 times?");
        Until(() => Worn.Arousals == 3 && Messages.Contains("It is awake!"), "three awakenings", seconds: 30);
        // Three awakenings add 3 strength and take two of each stone every time, so 9 - 6 = 3
        // remain.
        Assert.Equal((strength + 3, 3, 3, 0), (OnServer.Status.inRevisionSTR, Count(RiftStone), Count(Crystal), Count(Blade) + Count(EmberCleaver)));

        Command(Tidecutter, "Refine");
        Confirm("★1");
        Until(() => Messages.Exists(message => message.Contains("★0 → ★1")), "two refinings", seconds: 30);
        // Two refinings make one star. They use 8 thimbles and 2 portions of lamp dust, which
        // leaves 1 and 7.
        Assert.Equal((2, 1, 7), (Worn.RefineLevel, Count(Thimble), Count(LampDust)));

        // The third step wants more, and says what.
        Command(Tidecutter, "Refine");
        // What is lacking stands in red with the number owned in brackets, here 0 of 4 kite tails.
        Until(() => Messages.Exists(message => message.Contains("<color=red>Tidecutter +3</color>") && message.Contains("<color=red>Kite tail x4 (0)</color>")), "what is missing", seconds: 5);
        Leave();
    }

    [Fact]
    public void AWornBladeEvolvesInTheHandAndOthersSeeIt()
    {
        EnterField();
        Settle();
        // The guest must be there before the evolution, to hear the news of the changed weapon.
        var guest = Invite("Suli");
        (Me.Level, Me.Money) = (5, 500);
        OnServer!.ShowStatus();
        var blade = Worn;
        blade.Level = 5;
        Server.Items.Save(blade);
        Give(Thimble, 6);
        Give(LampDust, 3);
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);

        CreationResponsePacket? made = null;
        var evolution = Net.StartTask(Evolve(reply => made = reply));
        Until(() => evolution.IsDone, "the evolution", seconds: 20);
        Assert.Equal((ServerApiResult.GAMEAPIRESULT_OK, Tidecutter), (made!.result, made.item_no));
        // The same Uid with a new number shows that the blade was changed in place and not
        // replaced by another item.
        Assert.Equal((blade.Uid, Tidecutter), (Worn.Uid, Worn.No));
        Until(() => Own.avatarDisplay.rightweapon_id_org == Tidecutter, "the new blade in the hand", seconds: 5);
        Until(() => guest.Heard<EquipReloadResponse>().Exists(look => look.Weapon1ItemNo == Tidecutter), "what the guest sees", seconds: 5);
    }

    /// <summary>
    /// The steps must run in this order: Initialize loads what the list is built from, the setting
    /// is checked before it is sent, and the update afterwards lets the data forget the old blade.
    /// The data object is disposed when the coroutine ends.
    /// </summary>
    static IEnumerator Evolve(Action<CreationResponsePacket> result)
    {
        using var data = new EquipEvolutionDataObject();
        yield return data.Initialize();
        var blade = Assert.Single(data.GetCanEvoItemList(data.FirstInventory));
        var setting = new EvolutionSettingData(data.CheckActiveRecipeAll(blade.itemNo)[0], blade, data.InventoryController);
        // No materials are picked by hand, hence the empty choice; SetChosen is reached only if
        // the evolution is possible.
        Assert.True(setting.DoCanEvolution() && setting.SetChosen([]));
        yield return EquipEvolutionDataObject.StartEvolution(result, null, setting);
        yield return data.Update_EvolutionAfter(InventoryType.BAG, blade);
        yield return data.UpdateEnvironmentTask(isAvatarUpdate: true);
        // The evolved blade must not be offered as a target again.
        Assert.Equal(0, data.EvolutionTargetNum);
    }

    /// <summary>
    /// Accepts the number that the count dialog opens with, then checks the question for the
    /// expected text before saying yes. A wrong preset count therefore fails before anything is
    /// spent.
    /// </summary>
    void Confirm(string bill)
    {
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Assert.Contains(bill, Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
    }
}
