namespace LocalServer;

/// <summary>Divides the rewards for a defeated monster among the players who fought it and their parties.</summary>
static class Loot
{
    public static void Share(Monster monster)
    {
        var server = monster.Field.Server;
        var total = Math.Max(monster.Wounds.Values.Sum(), 1);
        var groups = Groups(monster, server.Get<Parties>());
        server.Database.Transact(() =>
        {
            foreach (var (players, damage) in groups)
            {
                var share = (double)damage / total / players.Length;
                foreach (var player in players)
                {
                    player.Recalculate();
                    Quests.CountKill(player, monster.Kind.monster_no);
                    player.Character.AddMoney(Share(Worth(monster.Status?.money, monster.Kind.status_money), share), server);
                    Growth.Gain(player, monster,
                        Share(Worth(monster.Status?.exp, monster.Kind.status_exp), share),
                        Share(Worth(monster.Status?.jexp, monster.Kind.status_jexp), share));
                    Deeds.NoteKill(player, monster.Kind.monster_no);
                    server.Get<ScoreHunts>().NoteKill(player.Character, monster.Kind.monster_no);
                }
            }
            if (groups is [var (winners, _), ..])
                Drop(monster, winners, [.. groups.SelectMany(group => group.players)]);
        });
    }

    /// <summary>
    /// Groups of players who have a share in a defeated monster, with their damage, the highest first. Players who lost their connection at
    /// the last moment are included.
    /// </summary>
    static List<(Player[] players, long damage)> Groups(Monster monster, Parties parties)
    {
        var groups = new List<(Player[] players, long damage)>();
        Player[] missed = [.. monster.Wounds.Keys.Where(slayer => slayer.IsMissed)];
        foreach (var (slayer, damage) in monster.Wounds.Where(wound => !wound.Key.HasLeft || missed.Contains(wound.Key)))
        {
            // A dead player still shares rewards with the party, but the party does not share with that player. Groups with common members
            // are joined, so that nobody gets two shares.
            var sharers = parties.SharersWith(slayer, monster.Position, missed);
            var at = groups.FindIndex(group => group.players.Intersect(sharers).Any());
            if (at < 0)
                groups.Add((sharers, damage));
            else
                groups[at] = ([.. groups[at].players.Union(sharers)], groups[at].damage + damage);
        }
        return [.. groups.OrderByDescending(group => group.damage)];
    }

    // If the map has its own value for a monster's reward, that replaces the normal one.
    static int Worth(int? inField, int usually) => inField is > 0 and var own ? own : usually;

    static int Share(int whole, double share) => whole > 0 ? Math.Max((int)Math.Round(whole * share), 1) : 0;

    // Drops go to the group with the most damage, each to a random member. Weapons go only to members whose job can use them. Items for a
    // quest against a boss go to everybody who fought and needs them, so that friends can do the quest together.
    static void Drop(Monster monster, Player[] players, Player[] all)
    {
        var server = monster.Field.Server;
        var luck = 1 + players.Max(player => player.Bonuses.addItemDropRate);
        foreach (var drop in server.Tables.monsterDropData.Find((byte)(monster.Field.Rules?.field_type ?? 0), monster.Kind.monster_no,
            monster.Home.mobstatus_no, monster.Level, MonsterDropElement.DropType.Normal))
        {
            if (100 * server.Random.NextDouble() >= drop.dropRate * luck || server.Tables.itemData.Find(drop.itemNo) is not { } kind)
                continue;
            if (monster.Kind.isRuler && Array.FindAll(all, player => QuestRules.Lacks(player, kind.itemNo)) is { Length: > 0 } lacking)
            {
                Array.ForEach(lacking, player => Give(player, kind, server));
                continue;
            }
            var fit = Array.FindAll(players, player => !kind.isWeapon || Equipping.IsFor(player.Character.Job, kind, server));
            if (fit.Length > 0)
                Give(fit.Length == 1 ? fit[0] : fit[server.Random.Next(fit.Length)], kind, server);
        }
    }

    static void Give(Player player, ItemElement kind, Server server)
    {
        var isInBag = player.Bag.Add(kind, 1);
        if (!isInBag)
            player.Bag.TellFull();
        if (!isInBag && (kind.isDeposit == 0 || !player.Bag.Add(kind, 1, InventoryType.GARAGE)))
        {
            server.Get<Letters>().SendOn(player.Character, kind);
            return;
        }
        player.Session.Send(new MobdropResponsePacket { item_no = kind.itemNo, gainInventoryType = isInBag ? InventoryType.BAG : InventoryType.GARAGE });
        Quests.CountItem(player, kind.itemNo);
    }
}
