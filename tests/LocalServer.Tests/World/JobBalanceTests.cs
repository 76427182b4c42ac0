/*
 * Compares the job lines by sending one player of each through the same series of fights. Hunt
 * plays the series on a server of its own and returns averages, which the test compares with the
 * mean of all lines. Raise prepares a character with points, gear and skills, Seek finds the next
 * monster, and Recover restores health between and during fights. Lines and Raise also serve
 * Member in the group tests.
 */
using static ItemElement;

namespace LocalServer;

/// <summary>
/// All job lines are about equally strong against monsters of their level, with gear from the shops and all skills of that level.
/// </summary>
public sealed partial class JobBalanceTests(ITestOutputHelper output)
{
    const int Kiln = 10103, Sootcap = 13, Gloomwing = 14;
    const int Ledge = 10104, Kettlecrab = 31, Stormram = 32, Moonfox = 33;
    const int Shoals = 10105, Sailsnail = 51, Sandray = 52, Fistknot = 53, Stiltgull = 54;
    const int Heights = 10106, Needlehog = 71, Frayling = 72, Snipbeetle = 73, Mufflox = 74;
    /// <summary>
    /// An even number, so that both kinds of monster are fought equally often, 24 times each.
    /// </summary>
    const int Fights = 48;

    /// <summary>
    /// Tests choose a line by its position here (0 sword, 1 bow, 2 cane) and a job by its stage,
    /// the index into Jobs.
    /// </summary>
    internal static readonly Line[] Lines =
    [
        new([12, 22, 42, 52, 62], NewItemSubKind.SWORD, Fighter.Sword, new(0, 2, 0, 0, 1)),
        new([13, 23, 43, 53, 63], NewItemSubKind.TWO_HAND_BOW, new(9, (21, 1.1)), new(0, 2, 0, 0, 1)),
        new([14, 24, 44, 54, 64], NewItemSubKind.CANE, new(8, (31, 1.05)), new(0, 0, 2, 0, 1)),
    ];

    /// <summary>
    /// Naming the same monster twice makes all fights of that case use one kind.
    /// </summary>
    [Theory]
    [InlineData(12, 0, Kiln, Sootcap, Gloomwing)]
    [InlineData(15, 1, Ledge, Kettlecrab, Kettlecrab)]
    [InlineData(18, 2, Ledge, Stormram, Stormram)]
    [InlineData(20, 2, Ledge, Stormram, Moonfox)]
    [InlineData(22, 2, Shoals, Sailsnail, Sandray)]
    [InlineData(24, 2, Shoals, Fistknot, Stiltgull)]
    [InlineData(26, 2, Heights, Needlehog, Frayling)]
    [InlineData(29, 2, Heights, Snipbeetle, Mufflox)]
    [InlineData(30, 3, Heights, Snipbeetle, Mufflox)]
    [InlineData(30, 4, Heights, Snipbeetle, Mufflox)]
    public void NoJobLineIsMuchStrongerThanOthers(int level, int stage, int field, int easier, int harder)
    {
        var results = Lines.Select(line => Hunt(line, line.Jobs[stage], level, field, [easier, harder])).ToArray();
        var usual = results.Average(result => result.seconds);
        // Each line is measured against the mean of all three: 20, 24 and 28 seconds give ratios
        // of 0.83, 1 and 1.17 and pass, while 15, 24 and 33 fail with 0.63 and 1.38.
        Assert.All(results, result => Assert.InRange(result.seconds / usual, 0.75, 1.25));
        // Archers and mages take less damage, because they fight from a distance. Nobody may take much damage.
        Assert.All(results, result => Assert.InRange(result.wounds, 0, 0.15));
    }

    /// <summary>Average duration of a fight in seconds, and the share of the player's health that a fight costs.</summary>
    (double seconds, double wounds) Hunt(Line line, int job, int level, int field, int[] kinds)
    {
        using var running = new RunningServer(isGame: true);
        // Weakens the cave's monsters, because their level is higher than that of some players in this test.
        foreach (var kind in new[] { Sootcap, Gloomwing }.Select(no => running.Server.Tables.monsterData.Find(no)!))
        {
            kind.status_mhp = 1500;
            kind.weapon_min_atk = 74;
            kind.weapon_min_magatk = 74;
            kind.weapon_max_atk = 92;
            kind.weapon_max_magatk = 92;
        }
        using var fighter = new Fighter(running, "Rowan", field) { Clumsiness = 0.12, Nimbleness = 0.35, Arms = line.Arms };
        var player = fighter.OnServer;
        Raise(fighter, line, job, level);
        var skills = Attack.Of(running.Server, player.Character);
        var ready = new Dictionary<int, double>();
        var used = new Dictionary<string, int>();
        var seconds = 0.0;
        var wounds = 0.0;
        for (var fight = 0; fight < Fights; fight++)
        {
            var prey = Seek(fighter, field, kinds[fight % 2]);
            // Also stops when the prey disappears on the way.
            while (fighter.Sees(prey) && Vector3.Distance(fighter.PlaceOf(prey), fighter.Position) > line.Arms.Range)
            {
                fighter.Walk(fighter.PlaceOf(prey));
                fighter.Step();
            }
            // Sets the player's position on the server, because the simulated player walks in a straight line, even through rocks.
            fighter.Appear(fighter.Position);
            Recover(player);
            fighter.Step();
            // Walking and recovery are over by now, so only the fight itself counts in the hits
            // and the time.
            fighter.Hits.Clear();
            var start = fighter.Now;
            while (fighter.Sees(prey))
            {
                while (fighter.IsBusy)
                    fighter.Step();
                // Recovering here does not hide any damage, because the wounds are added up from
                // the hits and not from the remaining health.
                if (fighter.Hp < player.MaxHp / 2)
                {
                    Recover(player);
                    fighter.Step();
                }
                // The prey may have died while the fighter was busy or recovering.
                if (!fighter.Sees(prey))
                    break;
                var distance = Vector3.Distance(fighter.PlaceOf(prey), fighter.Position);
                // A skill that has not been used yet has a ready time of 0. The first one in the
                // list that is ready, in reach and affordable is taken.
                if (skills.Find(skill => fighter.Now >= ready.GetValueOrDefault(skill.Facts.No) && skill.CanReach(distance)
                    && player.Sp >= skill.Facts.Skill.consume_skill_point) is { } skill)
                {
                    ready[skill.Facts.No] = fighter.Now + skill.Facts.Skill.cool_time;
                    used[skill.Name] = used.GetValueOrDefault(skill.Name) + 1;
                    fighter.Use(prey, skill.Facts.No, skill.Time, skill.Volumes);
                }
                else
                {
                    fighter.Strike(prey);
                }
            }
            seconds += fighter.Now - start;
            // Counts only what this prey did to this fighter: hits of 120 and 80 against 2000 HP
            // add 0.1. Damage from other monsters nearby is left out.
            wounds += fighter.Hits.Where(hit => hit.inHitSeatNumber == fighter.Seat && hit.res_owner_seat_no == prey).Sum(hit => (double)hit.inDamage) / player.MaxHp;
            // The rest is not part of the measured time, but cooldowns go on during it, since they
            // are kept as points in time.
            for (var rest = fighter.Now + 6; fighter.Now < rest;)
                fighter.Step();
        }
        output.WriteLine($"{running.Server.Named(running.Server.Tables.jobData.FindByJobID(job)!)} {level}: {seconds / Fights:0.0} s, "
            + $"{wounds / Fights:0.00} of {player.MaxHp} HP, {player.Status.inMaxSP} SP; "
            + string.Join(", ", used.Select(use => $"{use.Value} {use.Key}")));
        return (seconds / Fights, wounds / Fights);
    }

    /// <summary>
    /// Turns a new character into one of the given job and level. Level and job are set first,
    /// because the choice of gear and skills depends on them, and the status is shown last, when
    /// everything has changed.
    /// </summary>
    internal static void Raise(Fighter fighter, Line line, int job, int level)
    {
        var player = fighter.OnServer;
        var server = fighter.OnServer.Session.Server;
        var character = player.Character;
        character.Level = level;
        character.Job = job;
        // Points are given for each level after the first, so level 12 adds them 11 times.
        character.Str += line.Points.outSTR * (level - 1);
        character.Int += line.Points.outINT * (level - 1);
        character.Vit += line.Points.outVIT * (level - 1);
        // Takes the most expensive shop item of each kind that the job and level allow, limited to
        // the line's weapon and to clothes for head, top and bottom. Shop entries without an item
        // are dropped by OfType.
        foreach (var item in server.Tables.shopItemData.values.Select(shop => server.Tables.itemData.Find(shop.shopItemNo)).OfType<ItemElement>()
            .Where(item => item.equipLv <= level && Equipping.IsFor(job, item, server) && (item.itemsubKind == line.Weapon || item.isHead || item.isTop || item.isBottom))
            .GroupBy(item => (item.itemKind, item.itemsubKind)).Select(kind => kind.MaxBy(item => item.buyPrice)!))
            PutOn(fighter, item);
        foreach (var tree in server.Tables.jobData.FindSkillJobs(job))
        {
            // The query is evaluated while the loop runs, so each skill is checked against those
            // already added. Collecting the results beforehand would let in skills that exclude or
            // surpass one another.
            foreach (var skill in server.Skills.LevelsOf(tree.id).Select(no => server.Tables.skillItemData.Find(no)!)
                .Where(skill => skill.limitLv <= level && !skill.banSkillItemNos.Any(character.Skills.Contains) && !server.Skills.HasPassed(character, skill)))
                character.Skills.Add(skill.skill_item_no);
        }
        player.ShowStatus();
    }

    internal static void PutOn(Fighter fighter, ItemElement kind)
    {
        var player = fighter.OnServer;
        player.Bag.Add(kind, 1);
        // The item was just added, so the last one of its number is taken, in case the bag already
        // held another.
        var uid = player.Field.Server.Items.In((int)InventoryType.BAG, player.Character).FindLast(thing => thing.No == kind.itemNo)!.Uid;
        Assert.Equal(PacketResult.PACKET_RES_OK,
            fighter.Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult);
    }

    static void Recover(Player player)
    {
        player.Heal(player.MaxHp);
        player.ShowStatus();
    }

    /// <summary>
    /// Walks towards the middle of the area where this kind appears until the fighter finds one. A
    /// kind without an area in the field fails at once in First, and a search without success ends
    /// after 2000 steps with an exception.
    /// </summary>
    static SeatNo Seek(Fighter fighter, int field, int kind)
    {
        var home = fighter.OnServer.Session.Server.Tables.fieldMonsterData.values.First(area => area.field_no == field && area.monster_no == kind);
        for (var tries = 0; tries < 2000; tries++)
        {
            if (fighter.Find(kind) is { } monster)
                return monster;
            fighter.Walk((home.respawn_begin + home.respawn_end) / 2);
            fighter.Step();
        }
        throw new TimeoutException($"There is no monster {kind}.");
    }

    internal sealed record Line(int[] Jobs, NewItemSubKind Weapon, Arms Arms, StatusPoints Points);
}
