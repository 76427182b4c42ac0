/*
 * Times two kinds of crowded fights on a local server, a battle between teams and a raid on a
 * monster. Fight holds what they share: its constructor enters the game, calls Prepare of the
 * derived class, and then runs the server and the client in turn under the clock. Prepare has to
 * open a room, bring the guests and start the fight, for which Fight offers Open, BringGuests and
 * Room. Take reads the medians from the finished object.
 */
using LocalServer;

/// <summary>
/// Measures many players in one room who each attack about once a second: milliseconds per frame for a client, and per tick for the server.
/// </summary>
static class RoomFigures
{
    public static IEnumerable<Figure> Take()
    {
        // Blocks rather than declarations, so that the battle is closed before the raid starts its
        // own journey.
        using (var battle = new Battle())
        {
            yield return new($"A frame of a battle of {battle.Fighters} players", battle.Frame, "ms", 4);
            yield return new("The server's work in 0.1 s of it", battle.Tick, "ms", 5);
        }
        using (var raid = new Raid())
        {
            yield return new($"A frame of a raid of {raid.Fighters} players", raid.Frame, "ms", 4);
            yield return new("The server's work in 0.1 s of it", raid.Tick, "ms", 5);
        }
    }

    /// <summary>Team battle, red against blue.</summary>
    sealed class Battle() : Fight(20)
    {
        const int Rule = 2402, Arena = 30401;

        protected override void Prepare()
        {
            GrowTo(20);
            Open(Arena, new()
            {
                mission_no = Rule, map_no = Arena, maximum_jon = Fighters, rule_option = PvCreateUtility.INFINITY_KILL_NUM, timeLimit_sec = 900, waitTime_sec = 3600,
            });
            // Guests have to be in the room before it starts. The players are moved together only
            // once the client sees the fight as running.
            BringGuests();
            Room.Start();
            Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 30);
            // All players stand in the middle, as close together as in a real fight.
            foreach (var player in Room.Players)
                player.Warp(new(player.Character.No % 5 * 2 - 4, player.Position.Y, (int)player.Side * 2 - 3));
        }
    }

    /// <summary>Fight of all players together against a huge monster (the Admiral) and his crew.</summary>
    sealed class Raid() : Fight(12)
    {
        const int Shoals = 10105, FogBank = 30340, Whistle = 6022001;

        protected override void Prepare()
        {
            GrowTo(25);
            var reception = Server.Tables.npcData.FindAll(Shoals).First(npc => npc.npcType == NPCType.UserRaidReception);
            // Sends the player to a spot 3 units beside the reception of the raid, along the x
            // axis.
            Travel.Send(OnServer!, new Place(Shoals, 0, reception.position + 3 * Vector3.UnitX, 0));
            Until(() => Net.channelFieldNo == Shoals && IsPlaying, "the Shoals");
            // The call has to come before Open, because the wish for the room carries the number
            // of the RaidCall.
            Server.Get<Raids>().Call(OnServer!, Server.Tables.itemData.Find(Whistle)!);
            Open(FogBank, new() { mode = PvpRoomMode.UserRaid, mission_no = OnServer!.Character.RaidCall!.Uid, waitTime_sec = 60 });
            BringGuests();
            Room.Start();
            // The fight needs a foe: Act picks the nearest one and counts on finding it.
            Until(() => OnServer!.Field.Monsters.Count > 0, "the Admiral", seconds: 30);
        }
    }

    abstract class Fight : FieldJourney
    {
        /// <summary>
        /// 200 ticks of six frames are 1,200 frames, or 20 seconds of the fight. Reach is the
        /// largest distance to a foe at which a guest strikes without moving first.
        /// </summary>
        const int Ticks = 200, FramesATick = 6, Strike = 1, Reach = 3;

        readonly List<Guest> _guests = [];

        public readonly int Fighters;
        public readonly double Frame, Tick;

        /// <summary>
        /// Prepare runs inside this constructor, before the body of a derived one would. It can use
        /// only what is ready by then, so Fighters has to be set first: BringGuests and the wish
        /// for the battle read it.
        /// </summary>
        protected Fight(int fighters)
        {
            Fighters = fighters;
            EnterField();
            Prepare();
            // Waits until the client shows everybody else, so that loading their looks stays out
            // of the timed frames.
            Until(() => Others.Count == Fighters - 1 && Others.TrueForAll(other => other.avatarObject.Exists()), "the others", seconds: 30);

            var frames = new double[Ticks * FramesATick];
            var steps = new double[Ticks];
            for (var at = 0; at < frames.Length; at++)
            {
                if (at % FramesATick == 0)
                    Act(at / FramesATick);
                // The server's time of six frames adds up to one tick, while each client frame is
                // kept by itself.
                steps[at / FramesATick] += TimeOf(() => Serve(1 / 60.0));
                frames[at] = TimeOf(() => GameLoop.Step(1 / 60.0));
            }
            // Stops the run if no seat has done any damage, because the times would then be those
            // of an idle crowd.
            if (Room.Seats.All(seat => seat.Damage == 0))
                throw new InvalidOperationException("Nobody hits anybody, so that the figures of the fight say nothing.");
            Array.Sort(frames);
            Array.Sort(steps);
            // The middle of the sorted times, entry 600 of 1,200, so that a few disturbed frames
            // do not move the figure.
            Frame = frames[frames.Length / 2];
            Tick = steps[Ticks / 2];
        }

        /// <summary>Brings all players into one room and begins the fight.</summary>
        protected abstract void Prepare();

        /// <summary>
        /// Looked up anew at each use. It counts on the player having a room, so it is for use
        /// after the room has been made in Open.
        /// </summary>
        protected Room Room => Server.Get<Rooms>().Of(OnServer!.Character)!;

        protected void Open(int field, PvpMakeRoomRequest wish)
        {
            // Begins as a failure, so that the wait ends only with an OK from the callback. Room
            // is usable from then on, and its copy is entered next.
            var made = ServerApiResult.GAMEAPIRESULT_FAIL;
            CommonApi.PvpMakeRoomStart(result => made = result, wish);
            Until(() => made == ServerApiResult.GAMEAPIRESULT_OK, "the room");
            CommonApi.PvpEnterMap(Room.Copy.No);
            Until(() => Net.channelFieldNo == field && IsPlaying, "the way into the room");
        }

        protected void BringGuests()
        {
            var room = Room;
            for (var no = 1; no < Fighters; no++)
                _guests.Add(Invite($"Rowan{no}", inTown: true));
            foreach (var guest in _guests)
            {
                // A refused guest stops the run here with a clear reason. Otherwise the wait for
                // the others would only run out of time later.
                if (!Server.Get<Rooms>().Bring(Server.World.Find(guest.No)!, room))
                    throw new InvalidOperationException($"Guest {guest.No} may not enter the room.");
                guest.ComeBack();
            }
        }

        // Dead players are revived, so that the crowd keeps its size.
        void Act(int turn)
        {
            foreach (var player in OnServer!.Field.Players)
                player.Heal(player.MaxHp);
            // Gives each guest a turn every eighth tick, or 0.8 s, and spreads them out: guest 3
            // attacks at turns 5, 13 and 21.
            foreach (var guest in _guests.Where(guest => (guest.No + turn) % 8 == 0))
            {
                var player = Server.World.Find(guest.No)!;
                // The nearest actor who is present and not a friend, which can be a player or a
                // monster.
                var foe = player.Field.Actors.Where(actor => actor.IsThere && !actor.IsFriendOf(player)).MinBy(actor => Vector3.Distance(actor.Position, player.Position))!;
                // A guest too far away is put 1 unit beside the foe. This comes before the
                // packets, since the first of them carries the guest's new position.
                if (Vector3.Distance(foe.Position, player.Position) > Reach)
                    player.Warp(foe.Position + Vector3.UnitZ);
                guest.Heard<PingResponsePacket>();
                guest.Send(new InvokeSkillRequestPacket(Strike, foe.Position, player.Position, true));
                // The hit is reported in a packet of its own, after the skill, and names the foe
                // by seat. The check for damage after the loop depends on such hits.
                guest.Send(new HitAttackRequestPacket(Strike, Strike, foe.Seat, 0, foe.Position, default, 0));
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
