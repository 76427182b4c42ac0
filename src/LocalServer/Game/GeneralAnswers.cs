using System.Reflection;
using static PacketType;

namespace LocalServer;

/// <summary>
/// Answers messages that no feature handles. A few queries get the answer "none", because that is correct. All other messages are refused,
/// so that players are never told of a success that did not happen.
/// </summary>
public sealed class GeneralAnswers
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK, Failure = (int)ServerApiResult.GAMEAPIRESULT_FAIL;

    /// <summary>Messages that have no response: the server only informs other players, or does nothing.</summary>
    public static readonly IReadOnlySet<PacketType> WithoutReply = new HashSet<PacketType>
    {
        PACKET_TYPE_DEBUGCOMMAND, PACKET_TYPE_CHANNEL_CHANGE, PACKET_TYPE_CHRCHANGE, PACKET_TYPE_INSPECTION_NOTIFY,
        PACKET_TYPE_MOVE_DETAIL, PACKET_TYPE_JUMP, PACKET_TYPE_ROLLING, PACKET_TYPE_ADJUSTMOVE, PACKET_TYPE_CASTSPELL, PACKET_TYPE_INVOKESKILL,
        PACKET_TYPE_HITATTACK, PACKET_TYPE_HITDEFENSE, PACKET_TYPE_HIT_THIRDATTACK_KBN, PACKET_TYPE_ATTACK_SUMMON, PACKET_TYPE_HIT_SUMMON,
        PARTY_LEAVE, PARTY_EXPEL, PARTY_CHANGE_ACCEPT, PACKET_TYPE_PARTY_CHANGE_ACCEPT_ALL_CHANNEL,
    };

    /// <summary>Queries about things that this game does not have. If a feature for them is added later, it answers instead.</summary>
    static readonly HashSet<PacketType> None =
    [
        PACKET_TYPE_ITEM_STATUSUP_INFO, PACKET_TYPE_ITEM_STATUSUP_INFO_LIST,
        PACKET_SKILLBOOST_LIST, PACKET_TYPE_ACHIEVE_LIST_ACCOUNT,
        PACKET_TYPE_PELTOMARKET_ITEM_LIST, PACKET_TYPE_VIRTUAL_CURRENCY_LIST, PACKET_TYPE_VIRTUAL_CURRENCY_REGISTERED_ADDRESS,
        PACKET_TYPE_FACEBOOK_GAIN_CHECK, PACKET_TYPE_GET_MAINTENANCETIME, PACKET_TYPE_GET_CAMPAIGN_LIST,
        PACKET_TYPE_LIMITED_RANKING_MATCH_GET_RANKING, PACKET_TYPE_LIMITED_RANKING_MATCH_GET_MY_RANKING,
        PACKET_TYPE_LEAGUE_GET_STATUS, PACKET_TYPE_LEAGUE_GET_RESULT, PACKET_TYPE_LEAGUE_GET_LAST_STATUS,
    ];

    readonly HashSet<PacketType> _named = [];

    /// <summary>Answers a message that no feature handles.</summary>
    public void Answer(Session session, RequestPacket request)
    {
        var isNone = None.Contains(request.packetType);
        if (!isNone && _named.Add(request.packetType))
            Log.Warning("server", $"{request.packetType} ({request.packetId}) is refused: nobody answers it yet.");
        Answer(session, request, isNone ? Success : Failure);
    }

    /// <summary>Refuses a message. The response reports a failure if it contains a result.</summary>
    public void Refuse(Session session, RequestPacket request) => Answer(session, request, Failure);

    void Answer(Session session, RequestPacket request, int result)
    {
        if (WithoutReply.Contains(request.packetType))
            return;
        var reply = ResponsePacket.CreatePacket(request.packetId);
        if (reply is not UnknownResponsePacket && (Fill(reply, request, result) || result == Success))
            session.Send(request.packetId, reply);
        else
            session.Send(new ErrorResponsePacket { requestPacketType = request.packetType });
    }

    /// <summary>
    /// Copies the values of the request into the response, because clients use them to match responses to requests. Returns false if the
    /// response has no field for a result.
    /// </summary>
    public static bool Fill(ResponsePacket reply, RequestPacket request, int result)
    {
        var tells = false;
        var asked = request.GetType().GetFields().ToDictionary(field => field.Name.TrimStart('_'));
        foreach (var field in reply.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            var name = field.Name switch { "splitIdx" => "page", var own => own.TrimStart('_') };
            if (name.EndsWith("result", StringComparison.OrdinalIgnoreCase))
                tells |= Set(reply, field, result);
            else if (name == "maxSplit")
                Set(reply, field, 1);
            else if (asked.TryGetValue(name, out var source) && field.FieldType.IsAssignableFrom(source.FieldType))
                field.SetValue(reply, source.GetValue(request));
        }
        return tells;
    }

    static bool Set(ResponsePacket reply, FieldInfo field, int value)
    {
        var type = Nullable.GetUnderlyingType(field.FieldType) ?? field.FieldType;
        if (type.IsEnum)
            field.SetValue(reply, Enum.ToObject(type, value));
        else if (type == typeof(bool))
            field.SetValue(reply, value == Success);
        else if (type.IsPrimitive)
            field.SetValue(reply, Convert.ChangeType(value, type));
        else
            return false;
        return true;
    }
}
