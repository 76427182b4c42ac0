namespace LocalServer;

/// <summary>On these islands everybody knows all gestures.</summary>
public sealed class Gestures : Feature
{
    public Gestures(Server server) : base(server) =>
        OnPlayer<AccountEmotionListRequestPacket>((player, _) => player.Session.Send(new AccountEmotionListResponsePacket
        {
            emotion_id = [.. server.Tables.emotionData.values.Where(emotion => emotion.iconPath.Length > 0).Select(emotion => emotion.emotion_no)],
        }));
}
