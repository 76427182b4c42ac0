using static BuffExElement.BuffExEffectType;
using static InventoryUseResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The things that do it good for a while, and until when.</summary>
    public Dictionary<int, DateTimeOffset> Blessings = [];
}

/// <summary>Food and other things that let somebody learn faster, find more or be stronger for a while. Each says in <c>BuffEx</c> what it gives.</summary>
public sealed class Blessings : Feature
{
    public Blessings(Server server) : base(server) => server.Get<Bonuses>().Add(AddTo, passes: true);

    /// <summary>For how long a thing does good; none for one that does not.</summary>
    public static TimeSpan LengthOf(int itemNo, Server server) =>
        server.Tables.itemData.Find(itemNo) is { } thing && server.Tables.buffExData.Find(thing.generalValue1) is [var first, ..]
            ? TimeSpan.FromSeconds(first.effect_time) : default;

    /// <summary>Lets a thing do somebody good, or tells why it cannot. What works already can neither be had twice nor be made stronger by something else.</summary>
    public Result Give(Character character, ItemElement thing)
    {
        var given = Server.Tables.buffExData.Find(thing.generalValue1);
        if (given.Count == 0)
            return Result.NG;
        var running = Running(character);
        if (running.ContainsKey(thing.itemNo))
            return Result.NG_BUFFEX_LIMIT_SAME_COUNT;
        if (running.Count >= Server.Tables.constData.buffExItemUseLimit)
            return Result.NG_BUFFEX_SLOT_NOFREE;
        if (running.Keys.SelectMany(Effects).Any(effect => given.Exists(other => other.effect_type == effect.effect_type)))
            return Result.NG_BUFFEX_LIMIT_VALUE;
        character.Blessings = running;
        character.Blessings[thing.itemNo] = Server.Now + LengthOf(thing.itemNo, Server);
        Server.Characters.Save(character);
        return Result.OK;
    }

    /// <summary>Tells somebody what does him no more good since the last look. It is not forgotten: the clock may have been wrong.</summary>
    public void TellOfEnds(Player player)
    {
        int[] running = [.. Running(player.Character).Keys];
        foreach (var thing in player.Blessed.Except(running))
            Server.Presence.Notify(player.Character.No, "notify_good_over", thing);
        player.Blessed = running;
    }

    public IEnumerable<BuffExInfo> Describe(Character character) => Running(character).Select(blessing => new BuffExInfo
    {
        id = Server.Tables.itemData.Find(blessing.Key)!.generalValue1, item_no = blessing.Key, time_abs_end = (int)(blessing.Value - Server.Now).TotalSeconds,
    });

    void AddTo(Character character, BuffAffectInfo sum)
    {
        foreach (var effect in Running(character).Keys.SelectMany(Effects))
        {
            switch (effect.effect_type)
            {
                case Exp: sum.addExpRate += effect.effect_value / 100f; break;
                case JobExp: sum.addJobExpRate += effect.effect_value / 100f; break;
                case Drop: sum.addItemDropRate += effect.effect_value / 100f; break;
                case Str: sum.addStr += effect.effect_value; break;
                case Int: sum.addInt += effect.effect_value; break;
                case Vit: sum.addVit += effect.effect_value; break;
                case Men: sum.addMen += effect.effect_value; break;
                case Dex: sum.addDex += effect.effect_value; break;
            }
        }
    }

    Dictionary<int, DateTimeOffset> Running(Character character) =>
        character.Blessings.Where(blessing => blessing.Value > Server.Now && Server.Tables.itemData.Find(blessing.Key) is not null).ToDictionary();

    List<BuffExElement> Effects(int itemNo) => Server.Tables.buffExData.Find(Server.Tables.itemData.Find(itemNo)!.generalValue1);
}
