namespace LocalServer;

/// <summary>Shares among its slayers what a dead monster leaves.</summary>
static class Loot
{
    public static void Share(Monster monster)
    {
        var server = monster.Field.Server;
        var slayers = monster.Wounds.Where(wound => !wound.Key.HasLeft).OrderByDescending(wound => wound.Value).ToArray();
        var total = Math.Max(monster.Wounds.Values.Sum(), 1);
        server.Database.Together(() =>
        {
            foreach (var (player, damage) in slayers)
            {
                player.Reckon();
                Quests.CountKill(player, monster.Kind.monster_no);
                var share = (double)damage / total;
                player.Character.AddMoney(Part(Worth(monster.Status?.money, monster.Kind.status_money), share), server);
                Growth.Gain(player, monster,
                    Part(Worth(monster.Status?.exp, monster.Kind.status_exp), share),
                    Part(Worth(monster.Status?.jexp, monster.Kind.status_jexp), share));
                Deeds.NoteKill(player, monster.Kind.monster_no);
            }
            if (slayers.Length > 0)
                Drop(monster, slayers[0].Key);
        });
    }

    // The field may say otherwise than the kind.
    static int Worth(int? inField, int usually) => inField is > 0 and var own ? own : usually;

    static int Part(int whole, double share) => whole > 0 ? Math.Max((int)Math.Round(whole * share), 1) : 0;

    // Who hurt it most gets its things, but no weapons for other jobs.
    static void Drop(Monster monster, Player player)
    {
        var server = monster.Field.Server;
        var luck = 1 + player.Bonuses.addItemDropRate;
        foreach (var drop in server.Tables.monsterDropData.Find((byte)(monster.Field.Rules?.field_type ?? 0), monster.Kind.monster_no,
            monster.Home.mobstatus_no, monster.Level, MonsterDropElement.DropType.Normal))
        {
            if (100 * server.Random.NextDouble() >= drop.dropRate * luck || server.Tables.itemData.Find(drop.itemNo) is not { } kind
                || kind.isWeapon && !kind.equipJobIds.Contains(player.Character.Job))
                continue;
            var place = player.Bag.Add(kind, 1) ? InventoryType.BAG : Bag.Add(server, player.Character, InventoryType.GARAGE, kind, 1) ? InventoryType.GARAGE : 0;
            if (place == 0)
                continue;
            player.Session.Send(new MobdropResponsePacket { item_no = drop.itemNo, gainInventoryType = place });
            Quests.CountItem(player, drop.itemNo);
        }
    }
}
