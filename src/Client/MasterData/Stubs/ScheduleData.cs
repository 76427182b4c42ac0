/// <summary>
/// Declares an int-keyed record table whose Create reads nothing and returns false.
/// </summary>
public sealed class ScheduleData : DataParseRecordDicAbstract<int, ScheduleElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ScheduleElement;
