using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Prize draws that players pay for with items found in the game. The prizes are in the table GameGachaPrizes, from which clients also show
/// the chances.
/// </summary>
public sealed class GameDraws : Feature
{
    /// <summary>Shop ID of prize draws that are offered in the pet menu. These do not require an NPC nearby.</summary>
    const int Anywhere = 0;

    public GameDraws(Server server) : base(server)
    {
        OnPlayer<GameGachaListRequest>((player, request) => player.Session.Send(new GameGachaListLineupResponse
        {
            gacha_no = request.gacha_no,
            dataS = server.Tables.gameGachasData.Find(request.gacha_no) is { } gacha ? [.. PrizesOf(gacha).Select(prize => new GameGachaListLineupResponse.LineupData
            {
                item_no = prize.item, rare = prize.rare, new_flg = prize.schedule > 0,
            })] : [],
        }));
        OnPlayer<GameGachaDoRequest>((player, request) =>
        {
            var reply = new GameGachaDoResponse();
            reply.result = Draw(player, request, reply);
            player.Session.Send(reply);
        });
    }

    ServerApiResult Draw(Player player, GameGachaDoRequest request, GameGachaDoResponse reply)
    {
        if (Server.Tables.gameGachasData.Find(request.gacha_no) is not { } gacha || request.do_set && gacha.set_count == 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var isForResource = gacha.timeLimitResourceId > 0;
        if (gacha.shopNo != Anywhere && !isForResource && !Keepers.ShopsNear(player, NPCType.EventCollaboGacha).Contains(gacha.shopNo))
            return GAMEAPIRESULT_INVAILD_STATE;
        var prizes = PrizesOf(gacha);
        if (prizes.Count == 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var (times, price) = request.do_set ? (gacha.set_count, gacha.set_cost_amount) : ((byte)1, gacha.cost_amount);
        var draws = new Draws(player, gacha.isSendLocationGmMail);
        var result = isForResource ? draws.RunForResource(gacha.timeLimitResourceId, price, () => Pick(prizes))
            : draws.Run(gacha.cost_item, price, prizes, times, () => Pick(prizes));
        reply.overflowItemNoS = draws.Overflow;
        reply.gain_item_infoS = [.. draws.Gains.Select(gain => new GameGachaDoResponse.GainItemInfo
        {
            item_no = gain.Prize.item, amount = gain.Prize.count, is_garage = gain.IsInGarage, rare = gain.Prize.rare,
        })];
        return result;
    }

    /// <summary>Draws a prize at random, according to the chances.</summary>
    public GameGachaPrizeElement Pick(List<GameGachaPrizeElement> prizes)
    {
        var luck = Server.Random.Next(prizes.Sum(prize => prize.share));
        return prizes.First(prize => (luck -= prize.share) < 0);
    }

    List<GameGachaPrizeElement> PrizesOf(GameGachasElement gacha) => Server.Tables.gameGachaPrizeData.Find(gacha.box_id, Server.EventTime.Now);
}
