namespace LocalServer;

/// <summary>Lends everybody the voices that cost nothing, and lets those around hear what is said.</summary>
public sealed class Voices : Feature
{
    public Voices(Server server) : base(server)
    {
        On<AccountVoiceListRequestPacket>((session, _) => session.Send(new AccountVoiceListResponsePacket
        {
            voice_id = [.. server.Tables.voiceData.values.Where(voice => voice.itemNumber < 1).Select(voice => voice.voiceId)],
        }));
        OnCommand("PlayVoice", (session, args) =>
        {
            if (session.Player is { } player && args.Int(0) is > 0 and var voice)
                player.Field.Tell(player, new CommandPacket("PlayVoice", (int)player.Seat, voice));
            return null;
        });
    }
}
