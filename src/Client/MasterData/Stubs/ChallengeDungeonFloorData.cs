/// <summary>
/// Create returns false without reading floors; the element type is empty.
/// </summary>
public sealed class ChallengeDungeonFloorData : DataParseRecordListAbstract<int, ChallengeDungeonFloorElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ChallengeDungeonFloorElement;
