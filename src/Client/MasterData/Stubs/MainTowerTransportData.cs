/// <summary>
/// Parses no transports: Create ignores the bytes and returns false.
/// </summary>
public sealed class MainTowerTransportData : DataParseAllDicAbstract<int, MainTowerTransportElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MainTowerTransportElement;
