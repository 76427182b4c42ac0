namespace LocalServer;

/// <summary>
/// Adds up all bonuses of a character. Each source of bonuses, such as gear, registers here. Status values, fights, experience gains and
/// the client's summary all use this one sum.
/// </summary>
public sealed class Bonuses : Feature
{
    readonly List<(Action<Character, BuffAffectInfo> add, bool passes)> _sources = [];

    public Bonuses(Server server) : base(server) => OnPlayer<CharacterBuffAffectInfoRequestPacket>((player, _) =>
    {
        player.Recalculate();
        player.Session.Send(new CharacterBuffAffectInfoResponsePacket { total = player.Bonuses });
    });

    /// <summary>Registers a source of bonuses. It is queried after each change of equipment, and every few seconds.</summary>
    /// <param name="source">Adds the bonuses of a character to the sum.</param>
    /// <param name="passes">Whether the bonuses are temporary. The status page shows temporary and permanent bonuses separately.</param>
    public void Add(Action<Character, BuffAffectInfo> source, bool passes = false) => _sources.Add((source, passes));

    public BuffAffectInfo Of(Character character)
    {
        var sum = new BuffAffectInfo();
        foreach (var (add, passes) in _sources)
        {
            var before = Values(sum);
            add(character, sum);
            if (passes)
                AddPassing(sum, before);
        }
        sum.beforeAdjustLevelAddStr = sum.addStr;
        sum.beforeAdjustLevelAddInt = sum.addInt;
        sum.beforeAdjustLevelAddVit = sum.addVit;
        sum.beforeAdjustLevelAddMen = sum.addMen;
        sum.beforeAdjustLevelAddDex = sum.addDex;
        sum.beforeAdjustLevel_PassiveAddStr = sum.addStr - sum.beforeAdjustLevel_ActiveAddStr;
        sum.beforeAdjustLevel_PassiveAddInt = sum.addInt - sum.beforeAdjustLevel_ActiveAddInt;
        sum.beforeAdjustLevel_PassiveAddVit = sum.addVit - sum.beforeAdjustLevel_ActiveAddVit;
        sum.beforeAdjustLevel_PassiveAddMen = sum.addMen - sum.beforeAdjustLevel_ActiveAddMen;
        sum.beforeAdjustLevel_PassiveAddDex = sum.addDex - sum.beforeAdjustLevel_ActiveAddDex;
        return sum;
    }

    static (int str, int @int, int vit, int men, int dex) Values(BuffAffectInfo sum) => (sum.addStr, sum.addInt, sum.addVit, sum.addMen, sum.addDex);

    static void AddPassing(BuffAffectInfo sum, (int str, int @int, int vit, int men, int dex) before)
    {
        sum.beforeAdjustLevel_ActiveAddStr += sum.addStr - before.str;
        sum.beforeAdjustLevel_ActiveAddInt += sum.addInt - before.@int;
        sum.beforeAdjustLevel_ActiveAddVit += sum.addVit - before.vit;
        sum.beforeAdjustLevel_ActiveAddMen += sum.addMen - before.men;
        sum.beforeAdjustLevel_ActiveAddDex += sum.addDex - before.dex;
    }
}
