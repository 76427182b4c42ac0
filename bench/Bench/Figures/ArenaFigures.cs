/*
 * Plays a battle on a local server and times both of its ends, the client's frame and the server's
 * work. The constructor of Battle does it all, and Take only reports the two medians it leaves
 * behind. It enters the game, opens a room, brings the guests in, starts the fight and gathers
 * everybody in the middle before the clock is used. The timed loop then gives the server and the
 * client 1/60 s each in turn, while Act makes the guests strike.
 */
using LocalServer;

/// <summary>Twenty players in one battle, red against blue: what its frames cost a client, and its steps the server.</summary>
static class ArenaFigures
{
    /// <summary>
    /// Fighters includes the own player, so one guest fewer is invited. RoomNumbers is added to the
    /// number of a room's copy to name it in the mapchange command: copy 3 is asked for as
    /// 2,100,000,003.
    /// </summary>
    const int Rule = 2402, Arena = 30401, Fighters = 20, Strike = 1, RoomNumbers = 2_100_000_000;

    public static IEnumerable<Figure> Take()
    {
        using var battle = new Battle();
        yield return new($"A frame of a battle of {Fighters} players", battle.Frame, "ms", 4);
        yield return new("The server's work in 0.1 s of it", battle.Tick, "ms", 5);
    }

    sealed class Battle : FieldJourney
    {
        /// <summary>
        /// Six frames of 1/60 s make a tick of 0.1 s, so the loop covers 1,200 frames or 20 seconds
        /// of battle.
        /// </summary>
        const int Ticks = 200, FramesATick = 6;

        public readonly double Frame, Tick;

        public Battle()
        {
            EnterField();
            GrowTo(20);
            // Begins as a failure, so that the wait below ends only when the callback has brought
            // an OK.
            var made = ServerApiResult.GAMEAPIRESULT_FAIL;
            CommonApi.PvpMakeRoomStart(result => made = result, new()
            {
                mission_no = Rule, map_no = Arena, maximum_jon = Fighters, rule_option = PvCreateUtility.INFINITY_KILL_NUM, timeLimit_sec = 900, waitTime_sec = 3600,
            });
            Until(() => made == ServerApiResult.GAMEAPIRESULT_OK, "the room");
            var room = Server.Get<Rooms>().Of(OnServer!.Character)!;
            CommonApi.PvpEnterMap(room.Copy.No);
            Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
            // ToList invites the guests once. A lazy sequence would invite them again each time it
            // is walked through.
            var guests = Enumerable.Range(1, Fighters - 1).Select(no => Invite($"Rowan{no}", inTown: true)).ToList();
            foreach (var guest in guests)
            {
                Server.Get<Rooms>().Reserve(Server.Characters.Find(guest.No)!, room.Copy.No);
                guest.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + room.Copy.No));
                guest.ComeBack();
            }
            room.Start();
            Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 30);
            // They meet in the middle, as close as they would.
            foreach (var player in room.Players)
                player.Warp(new(player.Character.No % 5 * 2 - 4, player.Position.Y, (int)player.Side * 2 - 3));
            Until(() => Others.Count == Fighters - 1 && Others.TrueForAll(other => other.avatarObject.Exists()), "the others", seconds: 30);

            var frames = new double[Ticks * FramesATick];
            var steps = new double[Ticks];
            for (var at = 0; at < frames.Length; at++)
            {
                // Guests act at frames 0, 6, 12 and so on, outside both timings.
                if (at % FramesATick == 0)
                    Act(guests, at / FramesATick);
                // Adds up the server's time of six frames: frames 6 to 11 all go to steps[1].
                steps[at / FramesATick] += TimeOf(() => Serve(1 / 60.0));
                frames[at] = TimeOf(() => GameLoop.Step(1 / 60.0));
            }
            // One seat with damage is enough to pass. Without any hit, the loop would have timed a
            // crowd that only stands about.
            if (room.Seats.All(seat => seat.Damage == 0))
                throw new InvalidOperationException("Nobody hits anybody, so that the figures of the battle say nothing.");
            Array.Sort(frames);
            Array.Sort(steps);
            Frame = frames[frames.Length / 2];
            Tick = steps[Ticks / 2];
        }

        // Each strikes about once a second. Nobody falls for good.
        void Act(List<Guest> guests, int turn)
        {
            foreach (var player in OnServer!.Field.Players)
                player.Heal(player.MaxHp);
            // The remainder gives a guest a turn every eighth tick, which is 0.8 s, and spreads
            // the strikes over the ticks: guest 5 strikes at turns 3, 11 and 19.
            foreach (var guest in guests.Where(guest => (guest.No + turn) % 8 == 0))
            {
                var place = Server.World.Find(guest.No)!.Position;
                guest.Heard<PingResponsePacket>();
                guest.Send(new InvokeSkillRequestPacket(Strike, place, place, true));
            }
        }

        static double TimeOf(Action run)
        {
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            run();
            return System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }
}
