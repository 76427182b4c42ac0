using static BuffExElement.BuffExEffectType;
using static InventoryUseResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>IDs of food and other items that currently affect the character, with the end time of each effect.</summary>
    public Dictionary<int, DateTimeOffset> Blessings = [];
}

/// <summary>
/// Food and other items that temporarily give more experience, a higher drop rate or better status values. Their effects are in the table
/// <c>BuffEx</c>.
/// </summary>
public sealed class Blessings : Feature
{
    public Blessings(Server server) : base(server)
    {
        server.Get<Bonuses>().Add(AddTo, passes: true);
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.BILLING_BUFF, (player, food) => Give(player.Character, food.Kind));
    }

    /// <summary>Duration of an item's effect; zero for items without one.</summary>
    public static TimeSpan LengthOf(int itemNo, Server server) =>
        server.Tables.itemData.Find(itemNo) is { } thing && server.Tables.buffExData.Find(thing.generalValue1) is [var first, ..]
            ? TimeSpan.FromSeconds(first.effect_time) : default;

    /// <summary>
    /// Uses an item with a temporary effect. If that is not possible, returns the reason. While an effect is active, no item with an effect
    /// of the same kind can be used.
    /// </summary>
    Result Give(Character character, ItemElement thing)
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

    /// <summary>
    /// Tells a player which effects have ended since the last check. Ended effects stay stored, because the clock may have been wrong.
    /// </summary>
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
