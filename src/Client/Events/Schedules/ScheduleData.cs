/// <summary>Table of schedules. Most of them have periods that repeat.</summary>
public sealed class ScheduleData : DataParseRecordDicAbstract<int, ScheduleElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, schedule => schedule.id);

    public ScheduleElement? Find(int scheduleNo) => FindInternal(scheduleNo);
}
