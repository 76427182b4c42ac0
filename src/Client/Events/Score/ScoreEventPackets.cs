/*
 * Packets of the score events in two versions: status, battle result, rankings and items that
 * restore stamina. Register pairs each request with its response under a packet type. Both
 * versions of the ranking packets inherit their bodies from the same abstract classes, so a change
 * there alters the messages of both. The order of the codec calls in a Body is the layout of the
 * message, and some bodies may end early, which leaves the remaining fields at their defaults.
 */
using System.Runtime.CompilerServices;
using static PacketType;

public sealed class TotalPointRankingEventDataInitRequest : EmptyRequestPacket;
public sealed class TotalPointRankingEventDataInitResponse : ResultResponsePacket;

public sealed class TotalPointRankingEventStatusGetRequest : EmptyRequestPacket;

public sealed class TotalPointRankingEventStatusGetResponse : ResponsePacket
{
    public int stamina, stamina_max;

    /// <summary>ID of the current score event; 0 for none.</summary>
    public int event_id;
    public int ranking_point;

    /// <summary>Place in the ranking; 0 for players without points.</summary>
    public int ranking_rank;

    /// <summary>
    /// Number of times that the player has used an item to restore stamina (which battles of this event cost), and the allowed maximum (0:
    /// unlimited).
    /// </summary>
    public int item_use_count, item_use_count_max;

    public override void Body(Codec c)
    {
        c.I32(ref stamina);
        c.I32(ref stamina_max);
        c.I32(ref event_id);
        c.I32(ref ranking_point);
        c.I32(ref ranking_rank);
        // A shorter body leaves both counts at 0. Since a maximum of 0 means unlimited, the item
        // then appears to have no limit.
        if (!c.More())
            return;
        c.I32(ref item_use_count);
        c.I32(ref item_use_count_max);
    }
}

public sealed class TotalPointRankingEventResultRequestPacket : EmptyRequestPacket;

/// <summary>Result of a score event battle.</summary>
public struct TotalPointRankingEventResult
{
    /// <summary>A reward item, and whether it was sent to the bag, the storage or by mail.</summary>
    public struct PointRewardItem
    {
        public int id, cnt;
        public bool sendBag, sendGarage, sendMail;

        /// <summary>
        /// Static and with a ref parameter so that it can be passed to List16 and fill the array's
        /// elements in place.
        /// </summary>
        public static void Fields(Codec c, ref PointRewardItem item)
        {
            c.I32(ref item.id);
            c.I32(ref item.cnt);
            c.Bool(ref item.sendBag);
            c.Bool(ref item.sendGarage);
            c.Bool(ref item.sendMail);
        }
    }

    /// <summary>Fraction of the monsters' health that the player's damage took, from 0 to 1.</summary>
    public float damageRate;
    public int rankingPoint;

    /// <summary>Extra points for bonus items that the player has in the bag.</summary>
    public int addRankingPoint;
    public int totalRankingPoint;
    /// <summary>
    /// Decides whether the reward fields below are part of the message.
    /// </summary>
    public bool isPointRewardGet;
    /// <summary>
    /// Declared in a different order from the message, where the coins come before the ID.
    /// </summary>
    public int pointRewardID, pointRewardShopCoin;
    public PointRewardItem[]? pointRewardItemS;
}

public sealed class TotalPointRankingEventResultResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    /// <summary>
    /// Keeps its defaults if the body ends after the result, so check the result before showing
    /// these numbers.
    /// </summary>
    public TotalPointRankingEventResult info;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // The battle data follows only a successful result. The condition is given to More, and if
        // that returns false, nothing else is processed.
        if (!c.More(result == ServerApiResult.GAMEAPIRESULT_OK))
            return;
        c.F32(ref info.damageRate);
        c.I32(ref info.rankingPoint);
        c.I32(ref info.addRankingPoint);
        c.I32(ref info.totalRankingPoint);
        c.Bool(ref info.isPointRewardGet);
        // Without a reward the message ends here: the item array stays null, and the coins and the
        // ID stay 0.
        if (!info.isPointRewardGet)
            return;
        c.List16(ref info.pointRewardItemS, TotalPointRankingEventResult.PointRewardItem.Fields);
        // Coins first, then the ID. Both are plain integers, so swapping these calls would mix up
        // the values without any error.
        c.I32(ref info.pointRewardShopCoin);
        c.I32(ref info.pointRewardID);
    }
}

/// <summary>One row in the ranking of a score event.</summary>
public struct TotalPointRankingEventRanking
{
    public int accountNo, characterNo;
    public string? characterName;
    public int rankingPoint, rankingRank;

    /// <summary>
    /// Takes the row by ref because it is a struct; changes to a copy would be lost.
    /// </summary>
    public static void Fields(Codec c, ref TotalPointRankingEventRanking place)
    {
        c.I32(ref place.accountNo);
        c.I32(ref place.characterNo);
        c.Str8(ref place.characterName);
        c.I32(ref place.rankingPoint);
        c.I32(ref place.rankingRank);
    }
}

/// <summary>
/// Common body of the ranking requests of both versions. It is sealed so that the derived classes,
/// which exist to have packet types of their own, cannot drift apart.
/// </summary>
public abstract class ScoreRankingRequest(int startIndex, int dataCount) : RequestPacket
{
    public int startIndex = startIndex, dataCount = dataCount;

    public sealed override void Body(Codec c)
    {
        c.I32(ref startIndex);
        c.I32(ref dataCount);
    }
}

/// <summary>Requests the given number of rows above and below the player's own position in the ranking.</summary>
public abstract class ScoreMyRankingRequest(int dataRange) : RequestPacket
{
    public int dataRange = dataRange;

    public sealed override void Body(Codec c) => c.I32(ref dataRange);
}

/// <summary>
/// Common body of all four ranking responses, for rows by position as well as for rows around the
/// player.
/// </summary>
public abstract class ScoreRankingResponse : ResponsePacket
{
    /// <summary>
    /// Starts as an empty array, so it can be enumerated before a body has been processed. The type
    /// still permits null.
    /// </summary>
    public TotalPointRankingEventRanking[]? dataS = [];

    /// <summary>
    /// Uses List32, while the reward items of a battle use List16; the call has to match the format
    /// of the message.
    /// </summary>
    public sealed override void Body(Codec c) => c.List32(ref dataS, TotalPointRankingEventRanking.Fields);
}

public sealed class TotalPointRankingEventRankingRequestPacket(int startIndex, int dataCount)
    : ScoreRankingRequest(startIndex, dataCount);
public sealed class TotalPointRankingEventRankingResponse : ScoreRankingResponse;
public sealed class TotalPointRankingEventMyRankingDataRequestPacket(int dataRange)
    : ScoreMyRankingRequest(dataRange);
public sealed class TotalPointRankingEventMyRankingDataResponse : ScoreRankingResponse;

/// <summary>Uses an item from the bag to restore stamina, which the battles of score events cost.</summary>
public sealed class TotalPointRankingEventStaminaRecoverItemUseRequestPacket(int item_no) : RequestPacket
{
    public int item_no = item_no;

    public override void Body(Codec c) => c.I32(ref item_no);
}

public sealed class TotalPointRankingEventStaminaRecoverItemUseResponse : ResponsePacket
{
    public InventoryUseResponsePacket.Result result;

    /// <summary>
    /// The result takes one byte here, while the result of a battle is a 32-bit number.
    /// </summary>
    public override void Body(Codec c) => c.U8(ref result);
}

public sealed class TotalPointRankingEventV2GetStatusRequest : EmptyRequestPacket;

/// <summary>
/// The event's ID comes first and there is no optional part, so a body always has these three
/// numbers.
/// </summary>
public sealed class TotalPointRankingEventV2GetStatusResponse : ResponsePacket
{
    public int eventId, rankingPoint, rankingRank;

    public override void Body(Codec c)
    {
        c.I32(ref eventId);
        c.I32(ref rankingPoint);
        c.I32(ref rankingRank);
    }
}

public sealed class TotalPointRankingEventV2RankingRequestPacket(int startIndex, int dataCount)
    : ScoreRankingRequest(startIndex, dataCount);
public sealed class TotalPointRankingEventV2RankingResponse : ScoreRankingResponse;
public sealed class TotalPointRankingEventV2MyRankingDataRequestPacket(int dataRange)
    : ScoreMyRankingRequest(dataRange);
public sealed class TotalPointRankingEventV2MyRankingDataResponse : ScoreRankingResponse;

/// <summary>
/// Every request class above that is not abstract needs an entry here. The ranking packets of the
/// two versions have equal layouts, so a mixed-up packet type would not show as a malformed body.
/// </summary>
static class ScoreEventPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<TotalPointRankingEventDataInitRequest, TotalPointRankingEventDataInitResponse>(PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_INIT);
        PacketRegistry.Add<TotalPointRankingEventStatusGetRequest, TotalPointRankingEventStatusGetResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_GET_STATUS);
        PacketRegistry.Add<TotalPointRankingEventResultRequestPacket, TotalPointRankingEventResultResponsePacket>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_RESULT);
        PacketRegistry.Add<TotalPointRankingEventRankingRequestPacket, TotalPointRankingEventRankingResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_RANKING);
        PacketRegistry.Add<TotalPointRankingEventMyRankingDataRequestPacket, TotalPointRankingEventMyRankingDataResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_MY_RANKING_DATA);
        PacketRegistry.Add<TotalPointRankingEventStaminaRecoverItemUseRequestPacket, TotalPointRankingEventStaminaRecoverItemUseResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER_ITEM_USE);
        PacketRegistry.Add<TotalPointRankingEventV2GetStatusRequest, TotalPointRankingEventV2GetStatusResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_V2_GET_STATUS);
        PacketRegistry.Add<TotalPointRankingEventV2RankingRequestPacket, TotalPointRankingEventV2RankingResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_V2_RANKING);
        PacketRegistry.Add<TotalPointRankingEventV2MyRankingDataRequestPacket, TotalPointRankingEventV2MyRankingDataResponse>(
            PACKET_TYPE_TOTAL_POINT_RANKING_EVENT_V2_MY_RANKING_DATA);
    }
}
