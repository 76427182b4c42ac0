namespace LocalServer;

// What recipes ask for.
public sealed partial class Improvement
{
    /// <summary>Whether the player has the level from which on this may be done.</summary>
    public bool IsReleased(string constant) => player.Character.Level >= player.Session.Server.Tables.constData.GetValue(constant, 0);

    /// <summary>Uses of what the player named what a recipe asks for, and no more; false when that is too little.</summary>
    /// <param name="rows">The item of each row, how many, and how far it must have been upgraded.</param>
    public bool Spend(IEnumerable<(int itemNo, int count, int level)> rows)
    {
        var (server, spent) = (player.Session.Server, new List<(Item pile, int count)>());
        foreach (var (itemNo, count, level) in rows)
        {
            if (server.Tables.itemData.Find(itemNo) is not { } wanted)
                return false;
            var need = count;
            for (var i = 0; i < Materials.Count && need > 0; i++)
            {
                var (pile, rest) = Materials[i];
                if (rest < 1 || !RecipeUtil.IsMaterial(ItemRecords.Of(pile, server), wanted, level))
                    continue;
                var part = Math.Min(rest, need);
                Materials[i] = (pile, rest - part);
                spent.Add((pile, part));
                need -= part;
            }
            if (need > 0)
                return false;
        }
        Materials.Clear();
        Materials.AddRange(spent);
        return true;
    }
}
