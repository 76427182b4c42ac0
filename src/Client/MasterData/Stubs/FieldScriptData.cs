/// <summary>
/// Create returns false without reading scripts, even when bytes are null.
/// </summary>
public sealed class FieldScriptData : DataParseRecordListAbstract<int, FieldScriptElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldScriptElement;
