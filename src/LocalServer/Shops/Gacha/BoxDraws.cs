/*
 * Lets characters draw prizes from a chain of boxes that run empty. The tables say how many pieces
 * of each prize a box starts with, and the character's BoxRecord holds its current box and the
 * pieces taken from it, so what is left is always computed from the two. Find supplies the draw,
 * its boxes and this record to each request. Draw takes payment and prizes through Draws and
 * counts the pieces, while GoOn replaces the record to enter the next box.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Prize draws from boxes with a limited number of prizes. Each character has its own boxes.</summary>
public sealed class BoxDraws : Feature
{
    const int MostAtOnce = 10;

    public BoxDraws(Server server) : base(server)
    {
        OnPlayer<BoxGachaLineupInfoRequestPacket>((player, request) =>
        {
            var reply = new BoxGachaLineupInfoResponsePacket { result = GAMEAPIRESULT_INVAILD_PARAMETER };
            if (Find(player, request.lineup_id) is var (gacha, boxes, record))
            {
                // A request for box 0 means the character's current box.
                var no = request.box_no == 0 ? record.Box : request.box_no;
                if (boxes.Exists(box => box.boxNo == no))
                {
                    reply.result = GAMEAPIRESULT_OK;
                    reply.box_no = no;
                    reply.infoS = [.. Show(gacha, no, record)];
                }
            }
            player.Session.Send(reply);
        });
        OnPlayer<BoxGachaDrawRequestPacket>((player, request) =>
        {
            var reply = new BoxGachaDrawResponsePacket();
            reply.result = Draw(player, request, reply);
            player.Session.Send(reply);
        });
        OnPlayer<BoxGachaNextLineupRequestPacket>((player, request) => Answer<BoxGachaNextLineupResponsePacket>(player, GoOn(player, request)));
    }

    /// <summary>ID under which the tables list the prizes of a box.</summary>
    public static int NumberOf(BoxGameGachasElement gacha, int box) => gacha.id * 10 + box;

    ServerApiResult Draw(Player player, BoxGachaDrawRequestPacket request, BoxGachaDrawResponsePacket reply)
    {
        if (Find(player, request.lineup_id) is not var (gacha, _, record) || request.gacha_num is < 1 or > MostAtOnce)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var prizes = PrizesOf(gacha, record.Box);
        // The pieces left must cover all draws of the request, or the picking below would run out
        // of prizes halfway.
        if (request.box_no != record.Box || prizes.Sum(prize => LeftOf(prize, record)) < request.gacha_num || !IsNear(player, gacha))
            return GAMEAPIRESULT_INVAILD_STATE;
        var draws = new Draws(player, gacha.sendLocation == BoxGameGachasElement.SendLocation.GMMail);
        // Used-up prizes are left out here, because Draws refuses the whole request if any listed
        // prize lacks room.
        var result = draws.Run(gacha.costItemNo, gacha.costItemAmount * request.gacha_num, prizes.FindAll(prize => LeftOf(prize, record) > 0), request.gacha_num, () =>
        {
            // Each piece left has the same chance, and the sum is taken anew for each draw because
            // the previous one has lowered it. With 2 and 3 pieces left, luck is 0 to 4: 0 and 1
            // fall below zero at the first prize, 2 to 4 at the second.
            var luck = Server.Random.Next(prizes.Sum(prize => LeftOf(prize, record)));
            var drawn = prizes.First(prize => (luck -= LeftOf(prize, record)) < 0);
            record.Taken[drawn.item] = record.Taken.GetValueOrDefault(drawn.item) + 1;
            Server.Characters.Save(player.Character);
            return drawn;
        });
        // Filled in on refusal too, so that the client learns which prizes have no room.
        reply.overflowItemNoS = draws.Overflow;
        reply.get_item_infoS = [.. draws.Gains.Select(gain => new BoxGachaDrawResponsePacket.GetItemInfo
        {
            item_no = gain.Prize.item, item_amount = gain.Prize.count, reset_flg = gain.Prize.isReset, garage_flg = gain.IsInGarage,
        })];
        return result;
    }

    // The next box becomes available only once the best prize of the current box is drawn, or the box is empty.
    ServerApiResult GoOn(Player player, BoxGachaNextLineupRequestPacket request)
    {
        if (Find(player, request.lineup_id) is not var (gacha, boxes, record))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var prizes = PrizesOf(gacha, record.Box);
        // Each box names its successor; 0 means that there is none.
        var next = boxes.Find(box => box.boxNo == record.Box)?.nextNo ?? 0;
        if (request.box_no != record.Box || next == 0 || !IsNear(player, gacha)
            || !prizes.Exists(prize => prize.isReset && LeftOf(prize, record) == 0) && prizes.Exists(prize => LeftOf(prize, record) > 0))
            return GAMEAPIRESULT_INVAILD_STATE;
        // The new record has nothing taken, so the next box starts full, even if the character has
        // drawn from it before.
        player.Character.Boxes[gacha.id] = new() { Box = next };
        Server.Characters.Save(player.Character);
        return GAMEAPIRESULT_OK;
    }

    (BoxGameGachasElement gacha, List<BoxGachaGroupElement> boxes, BoxRecord record)? Find(Player player, int no)
    {
        var boxes = Server.Tables.boxGachaGroupData.FindAll(no);
        if (Server.Tables.boxGameGachasData.Find(no) is not { } gacha || boxes.Count == 0)
            return null;
        // If the character's current box is no longer in the tables, the draw starts again with the first box.
        if (!player.Character.Boxes.TryGetValue(no, out var record) || !boxes.Exists(box => box.boxNo == record.Box))
        {
            // This changes only the character in memory; a draw or a move to the next box saves
            // it.
            record = new() { Box = boxes[0].boxNo };
            player.Character.Boxes[no] = record;
        }
        return (gacha, boxes, record);
    }

    /// <summary>
    /// The record counts pieces of the current box only, so any other box is shown as full.
    /// </summary>
    IEnumerable<BoxGachaLineupInfoResponsePacket.BoxGachaInfo> Show(BoxGameGachasElement gacha, int box, BoxRecord record) =>
        PrizesOf(gacha, box).Select(prize => new BoxGachaLineupInfoResponsePacket.BoxGachaInfo
        {
            item_id = prize.item, item_count = prize.count, reset_flg = prize.isReset, total_box_count = prize.share,
            box_count = box == record.Box ? LeftOf(prize, record) : prize.share,
        });

    /// <summary>
    /// Stays at 0 if the table now lists fewer pieces than the character has already taken.
    /// </summary>
    static int LeftOf(GameGachaPrizeElement prize, BoxRecord record) => Math.Max(prize.share - record.Taken.GetValueOrDefault(prize.item), 0);

    static bool IsNear(Player player, BoxGameGachasElement gacha) => Keepers.ShopsNear(player, NPCType.BoxGameGacha).Contains(gacha.shopNo);

    /// <summary>
    /// The lookup depends on the event time, so the prizes of a box can differ between two
    /// requests.
    /// </summary>
    List<GameGachaPrizeElement> PrizesOf(BoxGameGachasElement gacha, int box) => Server.Tables.gameGachaPrizeData.Find(NumberOf(gacha, box), Server.EventTime.Now);
}
