namespace LocalServer;

/// <summary>Answers queries about special effects of single items. This game has none.</summary>
public sealed class SpecialBuffs : Feature
{
    public SpecialBuffs(Server server) : base(server)
    {
        OnPlayer<EnableItemSpecialBuffRequestPacket>((player, _) =>
            player.Session.Send(new EnableItemSpecialBuffResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK }));
        OnPlayer<ItemSpecialBuffRequestPacket>((player, _) =>
            player.Session.Send(new ItemSpecialBuffResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK }));
    }
}
