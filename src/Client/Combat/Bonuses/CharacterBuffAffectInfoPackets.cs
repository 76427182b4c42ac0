public sealed class CharacterBuffAffectInfoRequestPacket : EmptyRequestPacket;

/// <summary>Response with all bonuses of the player's own character.</summary>
public sealed class CharacterBuffAffectInfoResponsePacket : ResponsePacket
{
    public BuffAffectInfo total = new();

    public override void Body(Codec c) => total.Body(c);
}
