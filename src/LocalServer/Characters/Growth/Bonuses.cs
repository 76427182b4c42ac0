namespace LocalServer;

/// <summary>
/// The one sum of all that makes characters stronger than they are by themselves. Whatever gives them something adds its part
/// here; their numbers, fights, gains and the client's summary draw from nothing else.
/// </summary>
public sealed class Bonuses : Feature
{
    readonly List<(Action<Character, BuffAffectInfo> add, bool passes)> _sources = [];

    public Bonuses(Server server) : base(server) => OnPlayer<CharacterBuffAffectInfoRequestPacket>((player, _) =>
    {
        player.Recalculate();
        player.Session.Send(new CharacterBuffAffectInfoResponsePacket { total = player.Bonuses });
    });

    /// <summary>Adds something that gives to characters. It is asked anew after each change of what they wear, and every few seconds.</summary>
    /// <param name="source">Adds it to the sum.</param>
    /// <param name="passes">Whether it ends by itself, as what lies on somebody for a while does. The status page can tell both apart.</param>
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

    /// <summary>The part of it that ends by itself.</summary>
    public BuffAffectInfo PassingOf(Character character)
    {
        var sum = new BuffAffectInfo();
        foreach (var (add, _) in _sources.Where(source => source.passes))
            add(character, sum);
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
