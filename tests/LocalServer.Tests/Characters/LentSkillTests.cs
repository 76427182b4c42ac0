/*
 * Tests skills that come from worn gear: job rings, a rented item and a ring skill that one job
 * also learns. A test gives the player an item, equips it through PutOn, and then reads the effect
 * back from the server, either through Known or from the server's own skill and character objects.
 * Each test sets job, level or achievements directly on the character first, since the server's
 * answer depends on them.
 */
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static PacketResult;

namespace LocalServer;

/// <summary>Some gear gives its wearer a skill for as long as it is worn.</summary>
public sealed class LentSkillTests : TownTest
{
    const int Moonblade = 52, Loomwarden = 62, FirstPlace = 3852, SecondPlace = 3853;
    const int SeamRing = 6038501, KiteRing = 6038502, Seam = 3890, Lamp = 6038542, Stitch = 3892;

    /// <summary>
    /// Sends a new request at each read, so the answer reflects the gear worn at that moment.
    /// </summary>
    LerningSkillLoadResponsePacket Known => Peer.Ask<LerningSkillLoadResponsePacket>(new LerningSkillLoadRequest(false, false));

    [Fact]
    public void JobRingNeedsUnlockedSlotAndGivesSkillWhileWorn()
    {
        var character = Player.Character;
        character.Level = 30;
        character.Job = Moonblade;
        character.Achievements = [FirstPlace];
        var seam = Give(SeamRing, 1);
        var kite = Give(KiteRing, 1);
        Give(SeamRing, 1);
        // Two bag entries now share this item number. The last one is taken to get the Uid of a
        // copy other than the one in seam.
        var second = In(InventoryType.BAG).FindLast(item => item.No == SeamRing)!.Uid;
        Assert.Equal(PACKET_RES_NG, PutOn(seam, EquipPoint.JobRing1));
        // Only the job changes between the refused request and the accepted one, so the refusal
        // above is due to the job.
        character.Job = Loomwarden;
        Assert.Equal(PACKET_RES_OK, PutOn(seam, EquipPoint.JobRing1));
        Assert.Equal([Seam], Known.featureRing_skillitem_noS!);
        var skill = Server.Skills.Facts("RING_SEAM")!.No;
        Assert.True(Server.Skills.CanUse(Player, skill));

        Assert.Equal(PACKET_RES_NG, PutOn(kite, EquipPoint.JobRing2));
        character.Achievements = [FirstPlace, SecondPlace];
        // The second slot is open by now, as the kite ring shows on the next line. This refusal is
        // about wearing two copies of the same ring.
        Assert.Equal(PACKET_RES_NG, PutOn(second, EquipPoint.JobRing2));
        Assert.Equal(PACKET_RES_OK, PutOn(kite, EquipPoint.JobRing2));
        Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(seam, 0));
        Assert.False(Server.Skills.CanUse(Player, skill));
    }

    [Fact]
    public void RentedItemTeachesSkillForOneHourAndThenDisappears()
    {
        Player.Character.Level = 10;
        var lamp = Give(Lamp, 1);
        Assert.Equal(PACKET_RES_OK, PutOn(lamp, EquipPoint.Jewel));
        Assert.Equal(Stitch, Assert.Single(Known.item_learning_skill_infos!).skillitem_no);
        Assert.Equal("3600", Peer.Ask("GetJuel2RestTime"));
        running.Now += TimeSpan.FromMinutes(61);
        running.Run();
        Assert.Equal(0, Count(Lamp));
        Assert.False(Player.Character.Worn.ContainsKey(EquipParts.Jewel));

        // Taking the item off ends the rental too, long before its hour is over.
        lamp = Give(Lamp, 1);
        PutOn(lamp, EquipPoint.Jewel);
        Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(lamp, 0));
        Assert.Equal(0, Count(Lamp));
    }

    // Archers learn the skill "kite" themselves. Other characters can only borrow it from gear, and are then faster for only 15 seconds.
    [Theory]
    [InlineData(63, true)]
    [InlineData(62, false)]
    public void LearnedSkillLastsLongerThanSameSkillFromRing(int job, bool isBetter)
    {
        Player.Character.Job = job;
        var kite = Server.Skills.Facts("RING_KITE")!;
        // Both rows use the ring's version of the skill, so only the job can make the result
        // differ.
        Player.Use(kite, Player.Position, Server.Time);
        Peer.Send(new HitDefenseRequestPacket(kite.No, kite.Skill.hit_group_no[0], Player.Seat, 0, Player.Position, default));
        running.Wait(() => Player.Afflictions.Share(Change.Speed) > 0 ? Player : null, "the kite");
        // Takes 31 steps of 0.5 seconds, 15.5 in all, which is just past the 15 seconds of the
        // borrowed effect.
        for (var seconds = 0.0; seconds < 15.5; seconds += 0.5)
            Server.Step(0.5);
        Assert.Equal(isBetter, Player.Afflictions.Share(Change.Speed) > 0);
    }

    PacketResult PutOn(long uid, EquipPoint point) => Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, point, 0)).inResult;
}
