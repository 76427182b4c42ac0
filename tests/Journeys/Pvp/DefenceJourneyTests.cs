/*
 * Plays the defence of a lamp twice: once alone from the talk with Bolster to the ranking, and
 * once by joining a guest's room that has a password. Both tests start with GoToBolster, which
 * puts a level 24 character beside the NPC. The rooms, the monsters and their health are read from
 * the server, while the state of the fight, the windows and the own position come from the client.
 * The tests therefore wait after each action until the other side has followed.
 */
using GELM.Dungeon;
using static GameConstants;
using static PvController;

/// <summary>Players defend a lamp against monsters, from the NPC who asks for help to the result and the way back.</summary>
public sealed class DefenceJourneyTests : FieldJourney
{
    const int Underloom = 10003, Bolster = 2601, Square = 30430, HoldTheLamp = 2603, RoomNumbers = 2_100_000_000;

    /// <summary>
    /// The lamp is itself a monster, told apart from the raiders only by its side. First throws if
    /// the field has no such monster.
    /// </summary>
    static Monster Lamp(Player player) => player.Field.Monsters.First(monster => monster.Side == TeamType.Pc);

    [Fact]
    public void LampDefenceShowsResultAndReturnsPlayerAfterwards()
    {
        GoToBolster();
        Visit("Bolster", hasMenu: false);
        Choose<RoomListCell>("Hold the Lamp");
        Choose<FrameCategoryView>("Missions");
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "The lamp still burns" && text.Object.ActiveInHierarchy), "the missions", seconds: 5);
        Choose<FrameCategoryView>("Details");
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == Square && IsPlaying, "the square at night");
        Until(() => DefenseController.instance!.GetState() == PvState.Playing, "the start", seconds: 10);

        // Moves the character away from the lamp that it has to defend. Auto-play has to lead it back.
        OnServer!.Warp(OnServer.Field.OnGround(new(12, 0, 16)));
        // Waits until the client has followed the warp. Without this, the next condition could be
        // met by the old position near the lamp, before auto-play has led anyone back.
        Until(() => Vector3.Distance(Own.Transform.Position, Lamp(OnServer).Position) > 20, "a place far away", seconds: 2);
        Until(() => Vector3.Distance(Own.Transform.Position, Lamp(OnServer).Position) < 8, "the lamp", seconds: 15);
        // Ends the guidance once it has proved itself, so that it does not go on steering the
        // character.
        Own.autoGuideController.StopNodeForced();

        // The monsters attack the lamp, and ignore the players who defend it.
        Until(() => Scenes.FindComponents<CountPanel>().Exists(panel => panel._countLabel.Value == "The flat lamp 100%"), "how the lamp is", seconds: 10);
        // The lower limit leaves out the lamp itself, whose distance to itself is 0. A raider 2
        // away counts, one 5 away does not.
        Until(() => OnServer!.Field.Monsters.Any(monster => Vector3.Distance(monster.Position, Lamp(OnServer).Position) is > 0.1f and < 3), "guests at the lamp", seconds: 40);
        Until(() => Lamp(OnServer!).HpPercent < 100, "a blow at the lamp", seconds: 40);
        // New raiders can appear at any time, so each round strikes down those present and lets a
        // second pass, until the client reports that the fight is over.
        while (DefenseController.instance!.GetState() == PvState.Playing)
        {
            // The copy is needed because a strike can change the list of monsters while it is
            // being gone through.
            foreach (var raider in OnServer!.Field.Monsters.Where(monster => monster.Side != TeamType.Pc).ToArray())
                Wounds.Strike(OnServer, raider, raider.Hp);
            Pass(1);
        }
        var result = Window<DefenseResultContentView>();
        Assert.Contains("Down", result.rewardValueText.Value);
        // The same window switches from the result to the ranking, and its title has to change
        // with it.
        Click(result.switchButton);
        Until(() => Scenes.FindComponents<TechBattleRankingCell>().Exists(cell => cell.Object.ActiveInHierarchy), "the ranking", seconds: 5);
        Assert.Equal("Rankings", Window<DefenseResultWindowController>().frameWindow.titleText.Value);
        Leave();
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PasswordIsRequiredToJoinLampDefence()
    {
        GoToBolster();
        var suli = Invite("Suli");
        Server.Characters.Find(suli.No)!.Level = 24;
        // The guest makes the room by request, with a waiting time of ten minutes, which leaves
        // the player time to try two passwords.
        Assert.Equal(MapApiResult.PACKET_RES_OK, suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.Defense, mission_no = HoldTheLamp, comment = META.MakeRoomComment(RecruitStyle.AnyOne, false, 0, false), password = "1234", waitTime_sec = 600,
        }).result_as_mapapi);
        // The guest enters its own room by number. Single also checks that no second defence is
        // open.
        suli.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + Server.Get<Rooms>().Open.OfType<DefenceRoom>().Single().Copy.No));
        suli.ComeBack();
        Visit("Bolster", hasMenu: false);
        Choose<FrameCategoryView>("Join others");
        Pass(1);
        Choose<RoomListCell>("Hold the Lamp");
        // The wrong password comes first: it has to be refused and still leave the player able to
        // try again with the right one.
        foreach (var word in (string[])["4321", "1234"])
        {
            Choose<Button>("Join");
            var entry = Dialog<TextInputDialog>();
            entry.Object.GetBelow<InputField>()!.Text = word;
            Click(entry.Object.FindDeep("yesButton")!.Get<Button>()!);
            // Checks only that the entry has closed and that one message is there, not which one.
            // The checks after the loop tell refusal and success apart.
            Until(() => !entry.Exists() && Messages.Count == 1, "an answer", seconds: 5);
            Pass(1);
        }
        Until(() => Net.channelFieldNo == Square && IsPlaying, "the square at night");
        Assert.Contains(Messages, line => line.StartsWith("That is not their password"));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    void GoToBolster()
    {
        EnterField();
        GrowTo(24);
        // Stands about 2.2 from Bolster, two to one side and one to the other, rather than on the
        // same spot.
        Travel.Send(OnServer!, new Place(Underloom, 0, Server.Tables.npcData.Find(Bolster)!.position + new Vector3(-2, 0, 1), 0));
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
    }
}
