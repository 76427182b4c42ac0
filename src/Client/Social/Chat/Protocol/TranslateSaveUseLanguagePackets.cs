/// <summary>Says into which language lines are to be translated.</summary>
public sealed class TranslateSaveUseLanguageRequestPacket(LanguageType languageType) : RequestPacket
{
    public LanguageType languageType = languageType;

    public override void Body(Codec c) => c.I32(ref languageType);
}

public sealed class TranslateSaveUseLanguageResponsePacket : ResultResponsePacket;
