/// <summary>
/// Create returns false without reading quests; the element type is empty.
/// </summary>
public sealed class ForceJobChangeQuestData : DataAbstract<ForceJobChangeQuestElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ForceJobChangeQuestElement;
