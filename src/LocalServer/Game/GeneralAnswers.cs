using System.Reflection;

namespace LocalServer;

/// <summary>
/// Answers what has no behaviour of its own yet: an empty reply that says yes and repeats what the request named, since
/// clients tell replies apart by that.
/// </summary>
public sealed class GeneralAnswers
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK;

    // Their replies are pushes about somebody else, or there are none.
    public static readonly IReadOnlySet<int> WithoutReply = new HashSet<int> { 12, 38, 40, 41, 42, 46, 64, 67, 68, 69, 117, 125, 128, 135, 400, 1429, 32816, 32819 };

    // A yes would mean that something is stored, or that there is more to ask for.
    static readonly Dictionary<int, int> Results = new() { [502] = (int)ServerApiResult.GAMEAPIRESULT_COME_BACK_NOTHING, [2195] = (int)ServerApiResult.GAMEAPIRESULT_FAIL };

    readonly HashSet<int> named = [];

    public void Answer(Session session, RequestPacket request)
    {
        var id = request.packetId;
        if (WithoutReply.Contains(id))
            return;
        if (!ResponsePacket.ResponsPacketMap.TryGetValue(id, out var make))
        {
            if (named.Add(id))
                Log.Error("server", $"{request.packetType} ({id}) stays unanswered: its reply has no class.");
            return;
        }
        if (named.Add(id))
            Log.Warning("server", $"{request.packetType} ({id}) has no real answer yet, only a general one.");
        var reply = make();
        Fill(reply, request, Results.GetValueOrDefault(id, Success));
        session.Send(id, reply);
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
