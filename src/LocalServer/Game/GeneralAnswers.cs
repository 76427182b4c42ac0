using System.Reflection;
using static PacketType;

namespace LocalServer;

/// <summary>
/// Answers what has no behaviour of its own yet: an empty reply that says yes and repeats what the request named, since
/// clients tell replies apart by that.
/// </summary>
public sealed class GeneralAnswers
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK, Failure = (int)ServerApiResult.GAMEAPIRESULT_FAIL;

    /// <summary>Their replies are news about somebody else, or there are none.</summary>
    public static readonly IReadOnlySet<PacketType> WithoutReply = new HashSet<PacketType>
    {
        PACKET_TYPE_DEBUGCOMMAND, PACKET_TYPE_CHANNEL_CHANGE, PACKET_TYPE_CHRCHANGE, PACKET_TYPE_INSPECTION_NOTIFY,
        PACKET_TYPE_MOVE_DETAIL, PACKET_TYPE_JUMP, PACKET_TYPE_ROLLING, PACKET_TYPE_ADJUSTMOVE, PACKET_TYPE_CASTSPELL, PACKET_TYPE_INVOKESKILL,
        PACKET_TYPE_HITATTACK, PACKET_TYPE_HITDEFENSE, PACKET_TYPE_HIT_THIRDATTACK_KBN, PACKET_TYPE_ATTACK_SUMMON, PACKET_TYPE_HIT_SUMMON,
        PARTY_LEAVE, PARTY_EXPEL, PARTY_CHANGE_ACCEPT, PACKET_TYPE_PARTY_CHANGE_ACCEPT_ALL_CHANNEL,
    };

    static readonly Dictionary<PacketType, PacketType> OtherReplies = new()
    {
        [PACKET_TYPE_GUILD_RECRUITMENT_LIST_KBN] = PACKET_TYPE_GUILD_RECRUITMENT_LIST_ORDER,
        [PACKET_TYPE_ITEMINFO] = PACKET_TYPE_ITEMINFO_WEAPON,
        [PACKET_TYPE_AUCTION_ITEM_DETAIL] = PACKET_TYPE_ITEMINFO_CUSTOMIZED,
    };

    // A yes would mean that something is stored, or that there is more to ask for.
    static readonly Dictionary<PacketType, int> Results = new()
    {
        [PACKET_TYPE_COMEBACK_CHECK] = (int)ServerApiResult.GAMEAPIRESULT_COME_BACK_NOTHING,
        [PACKET_TYPE_EXTRA_LOGIN_BONUS_GET] = (int)ServerApiResult.GAMEAPIRESULT_FAIL,
        [PACKET_TYPE_SHORTCUT_GROUP_INFO] = (int)ServerApiResult.GAMEAPIRESULT_FAIL,
    };

    /// <summary>Nothing may seem to have grown that did not.</summary>
    static readonly HashSet<PacketType> Refused =
    [
        PACKET_TYPE_AROSAL, PACKET_TYPE_ITEM_LIMIT_OVER_BUILDUP, PACKET_TYPE_ITEM_REFINE_UP, PACKET_TYPE_ITEM_TYPE_ENHANCES, PACKET_TYPE_MATERIA_OPTION_INHERIT,
        PACKET_TYPE_GROW_SOULORB_BUILDUP, PACKET_TYPE_WEAPON_SLOT_INSTALLING, PACKET_TYPE_WEAPON_SLOT_LOCK_RELEASE,
        PACKET_TYPE_WEAPON_ELEMENT_ADD, PACKET_TYPE_WEAPON_ELEMENT_STR, PACKET_TYPE_WEAPON_ELEMENT_REMOVE,
        PACKET_TYPE_AROUSAL_REMOVE, PACKET_TYPE_LIMIT_OVER_REMOVE, PACKET_TYPE_REFINE_REMOVE,
        PACKET_TYPE_AROUSAL_REMOVE_GAIN_CASE_ITEM, PACKET_TYPE_LIMIT_OVER_REMOVE_GAIN_CASE_ITEM, PACKET_TYPE_REFINE_REMOVE_GAIN_CASE_ITEM,
        PACKET_TYPE_CRYSTALCASE_CRYSTALLIZE, PACKET_TYPE_CRYSTALCASE_RESTORE, PACKET_TYPE_PENALTY_ITEM_PAY,
    ];

    readonly HashSet<PacketType> named = [];

    public void Answer(Session session, RequestPacket request)
    {
        var type = request.packetType;
        if (WithoutReply.Contains(type))
            return;
        var replyId = (int)OtherReplies.GetValueOrDefault(type, type);
        var isFirst = named.Add(type);
        if (!ResponsePacket.ResponsPacketMap.TryGetValue(replyId, out var make))
        {
            if (isFirst)
                Log.Error("server", $"{type} ({(int)type}) stays unanswered: its reply has no class.");
            return;
        }
        if (isFirst)
            Log.Warning("server", $"{type} ({(int)type}) has no real answer yet, only a general one.");
        var reply = make();
        Fill(reply, request, Results.GetValueOrDefault(type, Refused.Contains(type) ? Failure : Success));
        session.Send(replyId, reply);
    }

    public static void Fill(ResponsePacket reply, RequestPacket request, int result)
    {
        var asked = request.GetType().GetFields().ToDictionary(field => field.Name.TrimStart('_'));
        foreach (var field in reply.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            var name = field.Name switch { "splitIdx" => "page", var own => own.TrimStart('_') };
            if (name is "result" or "inResult")
                Set(reply, field, result);
            else if (name == "maxSplit")
                Set(reply, field, 1);
            else if (asked.TryGetValue(name, out var source) && field.FieldType.IsAssignableFrom(source.FieldType))
                field.SetValue(reply, source.GetValue(request));
        }
    }

    static void Set(ResponsePacket reply, FieldInfo field, int value)
    {
        var type = Nullable.GetUnderlyingType(field.FieldType) ?? field.FieldType;
        if (type.IsEnum)
            field.SetValue(reply, Enum.ToObject(type, value));
        else if (type == typeof(bool))
            field.SetValue(reply, value == Success);
        else if (type.IsPrimitive)
            field.SetValue(reply, Convert.ChangeType(value, type));
    }
}
