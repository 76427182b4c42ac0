/// <summary>
/// Create returns false for any bytes, and its elements hold nothing.
/// </summary>
public sealed class ConditionIconData : DataAbstract<ConditionIconElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ConditionIconElement;
