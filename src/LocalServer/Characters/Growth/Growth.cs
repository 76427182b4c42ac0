using static StatusApplyResponsepPacket;
using UseResult = InventoryUseResponsePacket.Result;

namespace LocalServer;

/// <summary>Experience, levels and status points of characters.</summary>
public sealed class Growth : Feature
{
    const int PointsOfALevel = 3;

    public Growth(Server server) : base(server)
    {
        OnPlayer<ChrStatCalcRequestPacket>((player, request) =>
        {
            var grown = Record.Read<Character>(Record.Write(player.Character));
            grown.No = player.Character.No;
            grown.Account = player.Character.Account;
            var reply = new ChrStatCalcResponsePacket { result = Spend(grown, request.points) };
            reply.status = Numbers.Of(grown, server.Get<Bonuses>().Of(grown), server);
            player.Session.Send(reply);
        });
        OnPlayerCommand("BeginnerStatusReset", (player, _) => Reset(player));
        OnPlayer<StatusApplyRequestPacket>((player, request) =>
        {
            var points = player.Character.StatusPoints;
            var result = Spend(player.Character, request.points);
            player.Session.Send(new StatusApplyResponsepPacket { inResult = result });
            if (result != Result.OK)
                return;
            server.Characters.Save(player.Character);
            player.ShowStatus();
            Deeds.Note(player, AchieveType.StatusEdit, count: points - player.Character.StatusPoints);
        });
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.FORCE_LEVEL_UP, (player, used) =>
            player.Character.Level < used.Kind.generalValue1 && Lift(player) ? UseResult.OK : UseResult.NG_BEYOND_LIMIT_LEVEL);
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.STATUS_RESET, (player, _) => TakeBack(player) ? UseResult.OK : UseResult.NG_MAX_EXPAND);
    }

    /// <summary>Adds experience from a monster or another source. Reaching a new level restores HP and SP.</summary>
    public static void Gain(Player player, Monster? monster, long exp, int jobExp) => Grow(player, monster, exp, jobExp)();

    /// <summary>Adds experience as part of a larger transaction. Call the returned action after saving, to tell the player.</summary>
    public static Action Grow(Player player, Monster? monster, long exp, int jobExp)
    {
        var character = player.Character;
        var server = player.Session.Server;
        var level = character.Level;
        var (expPlus, jobExpPlus) = monster is null ? (0, 0) : ((long)(exp * player.Bonuses.addExpRate), (int)(jobExp * player.Bonuses.addJobExpRate));
        character.Exp += exp + expPlus;
        character.AddJobExp((long)jobExp + jobExpPlus);
        for (; Needed(character, server) is > 0 and var needed && character.Exp >= needed; character.Exp -= needed)
        {
            character.Level++;
            character.StatusPoints += PointsOfALevel;
            // Dead players are not revived by reaching a new level.
            if (character.Hp != 0)
                character.Hp = null;
            character.Sp = null;
        }
        var next = Needed(character, server);
        if (next == 0)
            character.Exp = 0;
        server.Characters.Save(character);
        server.Get<Rankings>().Count(character, TotalRankingElement.RankingType.EarnExp, count: exp + expPlus);
        return () =>
        {
            player.Session.Send(new ExpResponsePacket
            {
                inGotExp = exp,
                inGotExpPlus = expPlus,
                inGotJobExp = jobExp,
                inGotJobExpPlus = jobExpPlus,
                inExpPercent = (sbyte)(next > 0 ? 100 * character.Exp / next : 0),
                inLevel = character.Level,
                inIsMobSeatNumber = monster is not null,
                inMobSeatNumber = monster?.Seat ?? default,
            });
            player.ShowStatus();
            if (character.Level > level)
            {
                player.TellPower();
                server.Get<Parties>().TellOfLevel(character);
                // Updates the character for other players, because they see a mark above characters that have reached the highest level.
                if (next == 0)
                    Looks.Renew(player);
            }
            Deeds.Look(player);
        };
    }

    /// <summary>Gives a character the experience that it still needs for the next level. Returns false on the highest level.</summary>
    public static bool Lift(Player player)
    {
        var lack = Needed(player.Character, player.Session.Server) - player.Character.Exp;
        if (lack <= 0)
            return false;
        Gain(player, monster: null, lack, 0);
        return true;
    }

    /// <summary>
    /// Takes the penalty for returning to town after dying, which applies in some maps: 2% of the experience for a level, but never a whole
    /// level. On the highest level it is 1% of the job experience. Call the returned action once the character is on its way, to tell the
    /// player.
    /// </summary>
    public static Action PayForFall(Character character, Server server)
    {
        if (server.Tables.fieldData.Find(character.Field) is not { is_death_Penalty: true })
            return () => { };
        var needed = Needed(character, server);
        var loss = needed > 0 ? Math.Min(needed / 50, character.Exp) : character.JobExp / 100;
        if (needed > 0)
            character.Exp -= loss;
        else
            character.JobExp -= (int)loss;
        server.Characters.Save(character);
        return () => server.Presence.Notify(character.No, "notify_fall_cost", loss, needed > 0 ? 0 : 1);
    }

    /// <summary>Experience needed for the next level; 0 on the highest level.</summary>
    static long Needed(Character character, Server server) => server.Tables.levelData.Find(character.Level, server.EventTime.Now)?.nextExp ?? 0;

    /// <summary>Resets all spent status points; returns false if none were spent.</summary>
    public static bool TakeBack(Player player)
    {
        var character = player.Character;
        if (character is { Str: 1, Int: 1, Vit: 1, Men: 1, Dex: 1 })
            return false;
        character.Str = 1;
        character.Int = 1;
        character.Vit = 1;
        character.Men = 1;
        character.Dex = 1;
        character.StatusPoints = PointsOfALevel * (character.Level - 1) + DeedRewards.StatusPoints(character, player.Session.Server);
        player.Session.Server.Characters.Save(character);
        player.ShowStatus();
        return true;
    }

    /// <summary>Resets a character's status points. This is free at low levels, while players are still experimenting.</summary>
    ServerApiResult Reset(Player player)
    {
        if (player.Character.Level > Server.Tables.constData.beginnerStatusResetLv)
            return ServerApiResult.GAMEAPIRESULT_INVAILD_STATE;
        TakeBack(player);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }

    Result Spend(Character character, StatusPoints points)
    {
        (int value, int more)[] values =
        [
            (character.Dex, points.outDEX), (character.Str, points.outSTR), (character.Int, points.outINT),
            (character.Men, points.outMEN), (character.Vit, points.outVIT),
        ];
        var rules = Server.Tables.constData;
        if (values.Any(value => value.more < 0 || value.more > rules.statusAllocMax - value.value))
            return Result.FAILED;
        var cost = values.Sum(value => rules.enableStatusPointCost
            ? Enumerable.Range(value.value + 1, value.more).Sum(Server.Tables.statusPointCostData.GetCostPoint)
            : value.more);
        // A request that spends no points succeeds as well, because players may reset their points without having spent any.
        if (cost > character.StatusPoints)
            return Result.FAILED;
        character.StatusPoints -= cost;
        character.Dex += points.outDEX;
        character.Str += points.outSTR;
        character.Int += points.outINT;
        character.Men += points.outMEN;
        character.Vit += points.outVIT;
        return Result.OK;
    }
}
