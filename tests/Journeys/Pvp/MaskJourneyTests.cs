using Designer;

/// <summary>In the weekend duels of the NPC Motley, all fighters of a team look alike, and the lamps of the arena show the score.</summary>
public sealed class MaskJourneyTests : FieldJourney
{
    const int Motley = 2402, Masks = 2421, Arena = 30405, Numbers = 2_100_000_000, Nobody = 3903, Owl = 3904;

    protected override DateTime Beginning => new(2027, 1, 2, 12, 0, 0);

    [Fact]
    public void WeekendDuelGivesFightersTeamAppearanceUntilItEnds()
    {
        EnterField();
        GrowTo(17);
        var motley = Server.Tables.npcData.Find(Motley)!;
        Travel.Send(OnServer!, new Place(motley.fieldNo, 0, motley.position + new Vector3(0, 0, 2), 0));
        Until(() => Net.channelFieldNo == motley.fieldNo && IsPlaying, "Crosswind");
        var face = (Own.avatarDisplay.sex_no, Own.avatarDisplay.face_id_org);
        var guest = Invite("Suli");
        Server.Characters.Find(guest.No)!.Level = 17;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Masks, map_no = Arena, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, roomName = "Masks",
        }).result);
        var room = Server.Get<Rooms>().Open.Single();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Rooms>().Reserve(OnServer!.Character, room.Copy.No));
        guest.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Numbers + room.Copy.No));
        guest.ComeBack();
        CommonApi.PvpEnterMap(room.Copy.No);
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        var lamp = Scenes.FindComponents<PvpParticleController>().Find(part => part.Object.Name == "Lamp1")!;
        Pass(7);
        Assert.False(lamp.particleSystemComponent.IsPlaying);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);

        Until(() => Own.isFixedAvatar && Seen(guest).isFixedAvatar && IsPlaying, "the masks", seconds: 20);
        var looks = GlobalResources.instance.avatarsData;
        Assert.Equal(new[] { Nobody, Owl }.Select(no => looks.Find(no)!.avatarDisplay.hair_id_org).Order(),
            new[] { Own, Seen(guest) }.Select(player => player.avatarDisplay.hair_id_org).Order());
        Assert.True(lamp.particleSystemComponent.IsPlaying);

        // All fighters use the dagger that belongs to their mask, whatever weapon they normally use.
        const int dagger = 1;
        Assert.Equal(dagger, Own.rightEquipWeaponType);
        Assert.True(Server.Skills.CanUse(OnServer!, Server.Skills.Facts("DAGGER_1")!.No));

        // After the duel, fighters get their normal appearance back.
        Travel.SendBack(OnServer!);
        Until(() => Net.channelFieldNo == motley.fieldNo && IsPlaying, "Crosswind again");
        Until(() => !Own.isFixedAvatar && (Own.avatarDisplay.sex_no, Own.avatarDisplay.face_id_org) == face, "the own face", seconds: 10);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }
}
