/// <summary>Says into which language lines are to be translated.</summary>
public sealed class TranslateSaveUseLanguageRequestPacket(LanguageType languageType) : RequestPacket
{
    public LanguageType languageType = languageType;

    public TranslateSaveUseLanguageRequestPacket() : this(default)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_TRANSLATE_SAVE_USE_LANGUAGE;

    public override void Body(Codec c) => c.I32(ref languageType);
}

public sealed class TranslateSaveUseLanguageResponsePacket : ResultResponsePacket;
