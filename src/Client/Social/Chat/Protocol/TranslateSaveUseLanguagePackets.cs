/// <summary>Sets the language into which chat lines are translated.</summary>
public sealed class TranslateSaveUseLanguageRequestPacket(LanguageType languageType) : RequestPacket
{
    public LanguageType languageType = languageType;

    public override void Body(Codec c) => c.I32(ref languageType);
}

public sealed class TranslateSaveUseLanguageResponsePacket : ResultResponsePacket;
