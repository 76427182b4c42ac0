/// <summary>
/// Declares a table with string keys and fieldless records; Create ignores its input and returns
/// false.
/// </summary>
public sealed class MotionData : DataParseImmediateDicAbstract<string, MotionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MotionElement;
