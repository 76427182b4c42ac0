/*
 * Times how long the server needs to serve a crowd of connected guests. Each measurement builds
 * its own server in a temporary folder, brings the guests into one field and, for a siege, moves
 * them on into a fort battle. Then the guests send their packets between the server's steps, and
 * only the steps are timed. The server advances when this code calls Step, so a guest that waits
 * for an answer has to step it too, which the callback in Invite does.
 */
using LocalServer;

/// <summary>Measures the server's time for a crowd on one map: all players walk, and every third one fights.</summary>
static class ServerFigures
{
    const int Field = 10101, Strike = 1;
    /// <summary>
    /// A tick is cut into 20 steps, and a twentieth of the players send before each step: 5 of 100,
    /// or 15 of 300. So the packets don't arrive all at once.
    /// </summary>
    const int Ticks = 100, StepsATick = 20;
    const float Spread = 60;

    public static IEnumerable<Figure> Take()
    {
        foreach (var players in new[] { 100, 300 })
            yield return new($"The server's work in 0.1 s with {players} players in one field", TickWith(players, isSiege: false), "ms", 50);
        yield return new("The server's work in 0.1 s with 100 players in one fort", TickWith(100, isSiege: true), "ms", 50);
    }

    /// <summary>Milliseconds of the median tick.</summary>
    static double TickWith(int players, bool isSiege)
    {
        // The server is disposed at the end of the try block, before the finally block deletes its
        // folder.
        var data = Directory.CreateTempSubdirectory("crowd").FullName;
        try
        {
            using var server = new Server(() => DateTimeOffset.Now, data, Measure.Content) { Random = new(1) };
            server.Tables.fieldData.Find(Field)!.capacity = players;
            var crowd = Gather(server, players);
            if (isSiege)
                crowd = Storm(server, crowd);
            var times = new double[Ticks];
            for (var tick = 0; tick < Ticks; tick++)
            {
                for (var step = 0; step < StepsATick; step++)
                {
                    // Step 3 serves players 3, 23, 43 and so on, so each player acts once a tick.
                    // Adding the index to the tick spreads their moves and attacks over different
                    // ticks.
                    for (var i = step; i < players; i += StepsATick)
                        Act(server, crowd[i], tick + i);
                    // The clock starts after the packets are sent, so the guests' own work doesn't
                    // count.
                    var start = System.Diagnostics.Stopwatch.GetTimestamp();
                    server.Step(World.Tick / StepsATick);
                    times[tick] += System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                }
                crowd.ForEach(player => player.Guest.Heard<PingResponsePacket>());
            }
            crowd.ForEach(player => player.Guest.Leave());
            Array.Sort(times);
            // A few slow ticks don't shift the median. Of 100 sorted times this takes the one at
            // index 50.
            return times[Ticks / 2];
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    static List<Walker> Gather(Server server, int players)
    {
        var first = Invite(server, "Rowan0", null);
        Travel.Send(server.World.Find(first.No)!, Places.At(server, Field, 0));
        first.ComeBack();
        var middle = server.World.Find(first.No)!;
        var crowd = new List<Walker> { new(first, middle.Position) };
        while (crowd.Count < players)
        {
            var guest = Invite(server, $"Rowan{crowd.Count}", middle);
            var place = middle.Position;
            // The place starts as the middle itself, so at least one random place is drawn. The
            // search ends at the first open one, or keeps the last after 100 tries.
            for (var tries = 0; tries < 100 && (place == middle.Position || !middle.Field.IsOpen(place)); tries++)
                place = middle.Position + new Vector3(server.Random.NextSingle() * 2 - 1, 0, server.Random.NextSingle() * 2 - 1) * Spread;
            server.World.Find(guest.No)!.Warp(middle.Field.OnGround(place));
            crowd.Add(new(guest, place));
        }
        return crowd;
    }

    // Two alliances fight each other in front of the gate of a fort, and its guards fight both alliances.
    static List<Walker> Storm(Server server, List<Walker> crowd)
    {
        const float spread = 15;
        var battle = new FortBattle(server, server.Tables.siegeFortsData.Find(1)!, seconds: 3600);
        // ToArray founds both guilds here, once. A lazy query would found them again at each use.
        var guilds = crowd.Take(2).Select(leader => Found(server, leader.Guest)).ToArray();
        var places = new List<Walker>();
        foreach (var (at, walker) in crowd.Index())
        {
            var character = server.World.Find(walker.Guest.No)!.Character;
            // The two leaders already have their guilds. The others join by turns: player 2 the
            // first guild, player 3 the second.
            if (at >= guilds.Length)
                guilds[at % guilds.Length].Members.Add(new() { No = character.No });
            battle.Take(character);
            Travel.Send(server.World.Find(character.No)!, battle.Copy);
            walker.Guest.ComeBack();
            var player = server.World.Find(character.No)!;
            player.Warp(battle.Field.OnGround(player.Position + new Vector3(server.Random.NextSingle() * 2 - 1, 0, server.Random.NextSingle()) * spread));
            // Act moves a player around Home, so Home must now be a place in the fort instead of
            // the field.
            places.Add(new(walker.Guest, player.Position));
        }
        battle.Start();
        return places;
    }

    static Guild Found(Server server, Guest leader)
    {
        var player = server.World.Find(leader.No)!;
        player.Character.Level = 30;
        player.Character.Money = 10_000_000;
        server.Get<Guilds>().Found(player, $"Looms{leader.No}");
        leader.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest());
        return server.Get<Guilds>().Of(player.Character)!;
    }

    // Sends as much as a real client: the position twice a second, and a new attack whenever the last one has ended.
    static void Act(Server server, Walker player, int turn)
    {
        // Turns 0, 5, 10 give offsets 0, 2, 0, so the player walks to and fro beside Home.
        if (turn % 5 == 0)
            player.Guest.Send(new MoveDetailRequestPacket(player.Home + new Vector3(turn % 2 * 2, 0, 0), default));
        if (player.Guest.No % 3 != 0 || turn % 8 != 0 || server.World.Find(player.Guest.No) is not { } own)
            return;
        // Fighting players are healed before each attack, so that they never die.
        own.Heal(own.MaxHp);
        // With nobody to hurt, MinBy gives null, and the attack is sent without a hit.
        var target = own.Field.Monsters.Concat<Actor>(own.Field.Players).Where(own.MayHurt).MinBy(foe => Vector3.DistanceSquared(foe.Position, own.Position));
        player.Guest.Send(new InvokeSkillRequestPacket(Strike, own.Position, own.Position, true));
        if (target is not null)
            player.Guest.Send(new HitAttackRequestPacket(Strike, Strike, target.Seat, 0, own.Position, default, 0));
    }

    public static Guest Invite(Server server, string name, Player? beside) => new(server, name, (condition, what) =>
    {
        // The limit is 20 seconds of real time, however far the server's own time has moved.
        var until = DateTime.UtcNow.AddSeconds(20);
        while (!condition())
        {
            if (DateTime.UtcNow > until)
                throw new TimeoutException($"The server did not send the {what}.");
            server.Step(0.001);
        }
    }, beside: beside);

    sealed record Walker(Guest Guest, Vector3 Home);
}
