/*
 * Puts effects on a character and checks on both sides what is left of them after a portal, a lost
 * connection and death. AssertAllGoesOn describes the complete set of effects and runs after the
 * portal and again after the reconnection, so an effect added to the first test needs its check
 * there. The other tests are about death itself: Travel.Raise plays the part of a helping player,
 * once after a reconnection and once while a further dialog is open.
 */
using GELM;
using static MainMenuExec.UIManagerKind;

/// <summary>Temporary effects on a character last through portals and lost connections, and end when the character dies.</summary>
public sealed class CharacterStateJourneyTests : BagJourney
{
    const int Whistle = 6039006, Ram = 3921, FeatherTea = 6039009, YeastTea = 6038054, PebbleTea = 6038053, ClockworkTea = 6038051, Owl = 5150021, Sword = 2010011;

    static readonly string[] Signs = ["up_size", "up_rolling", "up_charge_speed", "other_shape"];

    [Fact]
    public void TemporaryEffectsSurviveMapChangeAndReconnectionUntilDeath()
    {
        EnterField();
        var standsBy = Invite("Suli", inTown: true);
        // The witness has to be there before the first item is used, or the transformation could
        // be sent without anyone to hear it.
        Until(() => Others.Count == 1, "who stands by", seconds: 10);
        // Remembers the normal look, which has to be back after death.
        var own = Own.ownAvatarDisplay.tops_id_org;
        OnServer!.Character.JobExp = 100_000;
        OnServer.IsBoosted = true;
        foreach (var thing in (int[])[YeastTea, PebbleTea, ClockworkTea, FeatherTea, Whistle])
        {
            Give(thing, 1);
            Use(thing);
        }
        Until(() => Own is { isTransformed: true, avatarDisplay.tops_id_org: Owl }, "an owl", seconds: 10);
        Until(() => standsBy.Heard<ChrTransformResponsePacket>().Count > 0, "what others see", seconds: 5);
        // As an owl, the player can still open bag, skills and status, but neither equipment nor
        // avatar.
        Assert.Equal((true, true, true, false, false), (MainMenuExec.GetEnable(ITEM_BAG), MainMenuExec.GetEnable(SKILL), MainMenuExec.GetEnable(STATUS),
            MainMenuExec.GetEnable(EQUIP), MainMenuExec.GetEnable(AVATAR)));
        OpenBag();
        // The bag stays open to an owl, so taking off the sword from there has to be refused
        // separately.
        Command(Sword, "Take off");
        Assert.Contains("That has to wait until you look like yourself again.", Messages);
        CloseAll();

        WalkToMeadow();
        AssertAllGoesOn();
        Fight(Dewbell);

        OnServer!.Session.End();
        // Asks for a character that exists but is not ready; null does not match the pattern.
        Until(() => OnServer is { IsReady: false }, "the way back", seconds: 60);
        // The connection is lost a second time, before the character has entered the map again.
        OnServer!.Session.End();
        // IsPlaying can still be true from before the loss. Waiting for false first keeps the next
        // wait from ending at once.
        Until(() => !IsPlaying, "a lost line", seconds: 30);
        Until(() => IsPlaying, "the field again", seconds: 60);
        AssertAllGoesOn();
        // This player joins after the transformation and has not received its packet, so the
        // changed look has to come with the character's information.
        var comesLater = Invite("Vero");
        Until(() => Server.World.Find(comesLater.No)!.Sees(OnServer!), "who comes later", seconds: 10);
        comesLater.Send(new ChrInfoRequestPacket(OnServer.Seat));
        Assert.Equal(3902, comesLater.Wait<ChrInfoResponsePacket>(info => info.inPlayerNo == Own.playerNo).summoner_transform_id);

        // The blow is worth all remaining Hp, so this is the death that ends the effects.
        Wounds.Strike(OnServer, OnServer, OnServer.Hp);
        Until(() => Own.avatarDisplay.tops_id_org == own && !Own.isTransformed, "the own face", seconds: 10);
        Assert.False(OnServer.Afflictions.Has(Change.Size));
        Until(() => !Signs.Any(IsShown), "the end of their signs", seconds: 5);
    }

    [Fact]
    public void DeadPlayerCanStillBeRevivedAfterReconnection()
    {
        EnterField();
        WalkToMeadow();
        Fall();
        // The question must have appeared once before the line is cut, so that its return
        // afterwards can be told from its first appearance.
        Dialog<HomePointReturnDialog>();
        OnServer!.Session.End();
        Until(() => !IsPlaying, "a lost line", seconds: 30);
        Until(() => IsPlaying && Scenes.FindComponent<HomePointReturnDialog>().Exists(), "the question again", seconds: 60);
        // The reconnection must neither revive the character nor take it out of the Meadow.
        Assert.Equal((Meadow, true), (Net.channelFieldNo, Own.isDead));
        Travel.Raise(OnServer!, 50);
        Until(() => !Own.isDead, "a friend's help", seconds: 10);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RevivalByAnotherPlayerClosesOwnRevivalDialogs(bool wantsHome)
    {
        EnterField();
        Give(GlobalResources.instance.constData.revivalItemNo, 1);
        Fall();
        var question = Dialog<HomePointReturnDialog>();
        Pass(1);
        // True leads through the way home to a YesNoDialog, false through the item button to a
        // TargetItemSelectController. Help from outside has to close either of them.
        Click(wantsHome ? question.returnButton : question.itemBuyButton);
        Until(() => wantsHome ? Scenes.FindComponent<YesNoDialog>().Exists() : Scenes.FindComponent<TargetItemSelectController>().Exists(), "the choice", seconds: 10);
        Travel.Raise(OnServer!, 50);
        Until(() => !Own.isDead && UIManager.MainUIVisible, "the main screen", seconds: 10);
        Settle();
        Assert.False(Scenes.FindComponent<YesNoDialog>().Exists() || Scenes.FindComponent<TargetItemSelectController>().Exists());
    }

    void CloseAll()
    {
        UIManager.inst.AllUIDelete();
        Settle();
    }

    /// <summary>
    /// Effects that reach the client by message are waited for, while the afflictions are asserted
    /// at once, because they are read from the server itself.
    /// </summary>
    void AssertAllGoesOn()
    {
        Until(() => Own is { isTransformed: true, avatarDisplay.tops_id_org: Owl }, "an owl", seconds: 20);
        // Only the look is changed: the client must still know the type of weapon that the server
        // has in the right hand.
        Assert.Equal((byte)OnServer!.Held(EquipListResponsePacket.EquipParts.Right), Own.rightEquipWeaponType);
        // The caller is compared too, so another player's ram would not count.
        Until(() => OnServer!.Field.Monsters.Any(monster => monster.Kind.monster_no == Ram && monster.Caller == OnServer), "the ram", seconds: 10);
        Assert.True(OnServer!.Afflictions.Has(Change.Size) && OnServer.Afflictions.Has("upChargeSpeedRate"));
        Until(() => OnServer.IsBoosted && Own.isSkillBoost, "a tailwind", seconds: 10);
        Until(() => Signs.All(IsShown), "the signs of all teas", seconds: 5);
    }

    static bool IsShown(string sign) => GameSystem.inst.statusEffectData.infos.Any(info => info.iconName == sign);

    /// <summary>
    /// The item has to be in the bag already, because the first pile with its number is looked up
    /// without a check for null. Each use waits for its OK, so a failure names the item.
    /// </summary>
    void Use(int item)
    {
        var result = InventoryUseResponsePacket.Result.NG;
        CommonApi.InventoryUseStart(answer => result = answer, Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Find(pile => pile.No == item)!.Uid);
        Until(() => result == InventoryUseResponsePacket.Result.OK, $"what {item} does", seconds: 5);
    }
}
