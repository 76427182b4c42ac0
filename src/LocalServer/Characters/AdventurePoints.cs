using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Adventure points (DP), the price of long journeys and of some rooms. They recover one by one over time; an item restores several at
/// once.
/// </summary>
public sealed class AdventurePoints : Feature
{
    static readonly TimeSpan TimeForOne = TimeSpan.FromMinutes(3);

    public AdventurePoints(Server server) : base(server) => OnPlayerCommand("HealAdventurePoint",
        (player, args) => Heal(player, args.TryInt(0) ?? 0));

    /// <summary>Returns a character's current DP and the time until the next point recovers.</summary>
    public static (int points, TimeSpan next) Of(Character character, Server server)
    {
        var most = server.Tables.constData.maxDp;
        if (character.Dp is not { } points || points >= most)
            return (character.Dp ?? most, TimeSpan.Zero);
        var time = server.Now - character.DpTime;
        var gained = Math.Max(time.Ticks / TimeForOne.Ticks, 0);
        return points + gained >= most ? (most, TimeSpan.Zero) : (points + (int)gained, TimeForOne * (gained + 1) - time);
    }

    /// <summary>Takes DP from a character. Takes nothing and returns false if there are too few.</summary>
    public static bool Take(Character character, int price, Server server)
    {
        if (price <= 0)
            return true;
        var (points, next) = Of(character, server);
        if (points < price)
            return false;
        Set(character, points - price, next, server);
        return true;
    }

    /// <summary>Refunds DP that were paid for a journey or a room that did not take place.</summary>
    public static void GiveBack(Character character, int price, Server server)
    {
        var (points, next) = Of(character, server);
        Set(character, points + price, next, server);
    }

    ServerApiResult Heal(Player player, int itemNo)
    {
        var (points, next) = Of(player.Character, Server);
        if (!Server.Tables.constData.ContainDpRepairItemNo(itemNo) || Server.Tables.itemData.Find(itemNo) is not { generalValue1: > 0 } kind)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (points >= Server.Tables.constData.maxDp)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (player.Bag.Free(itemNo) is not [var pile, ..])
            return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        var isDone = Server.Database.TryTransact(() =>
        {
            player.Bag.Take(pile, 1);
            Set(player.Character, points + kind.generalValue1, next, Server);
            return true;
        });
        if (!isDone)
            return GAMEAPIRESULT_FAIL;
        Deeds.Note(player, AchieveType.ItemUse, itemNo);
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    // Sets the number of points. The time that has already passed towards the next point is kept.
    static void Set(Character character, int points, TimeSpan next, Server server)
    {
        character.Dp = points;
        character.DpTime = server.Now - (next > TimeSpan.Zero ? TimeForOne - next : TimeSpan.Zero);
        server.Characters.Save(character);
    }
}
