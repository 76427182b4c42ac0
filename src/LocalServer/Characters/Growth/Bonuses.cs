namespace LocalServer;

/// <summary>
/// The one sum of all that makes characters stronger than they are by themselves. Whatever gives them something adds its part
/// here; their numbers, fights, gains and the client's summary draw from nothing else.
/// </summary>
public sealed class Bonuses : Feature
{
    readonly List<Action<Character, BuffAffectInfo>> sources = [];

    public Bonuses(Server server) : base(server) => OnPlayer<CharacterBuffAffectInfoRequestPacket>((player, _) =>
    {
        player.Reckon();
        player.Session.Send(new CharacterBuffAffectInfoResponsePacket { total = player.Bonuses });
    });

    /// <summary>Adds something that gives to characters. It is asked anew after each change of what they wear, and every few seconds.</summary>
    public void Add(Action<Character, BuffAffectInfo> source) => sources.Add(source);

    public BuffAffectInfo Of(Character character)
    {
        var sum = new BuffAffectInfo();
        foreach (var source in sources)
            source(character, sum);
        (sum.beforeAdjustLevelAddStr, sum.beforeAdjustLevelAddInt, sum.beforeAdjustLevelAddVit) = (sum.addStr, sum.addInt, sum.addVit);
        (sum.beforeAdjustLevelAddMen, sum.beforeAdjustLevelAddDex) = (sum.addMen, sum.addDex);
        return sum;
    }
}
