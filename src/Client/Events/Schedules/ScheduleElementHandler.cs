/// <summary>Refers to a schedule of the table by its ID.</summary>
public class ScheduleElementHandler(int scheduleNo) : MasterDataHandlerInt<ScheduleElement>(scheduleNo)
{
    public ScheduleElementHandler() : this(0)
    {
    }

    public int scheduleNo { get => key; set => key = value; }
    public ScheduleElement? scheduleElement => element;
    public DateTime? startDate => element?.startDate;
    public DateTime? endDate => element?.endDate;

    protected override ScheduleElement? masterElement => GlobalResources.instance.scheduleData.Find(key);

    public static ScheduleElementHandler CreateScheduleHandler(int scheduleNo, DateTime? startDate, DateTime? endDate) => scheduleNo >= 1
        ? new ScheduleElementHandler(scheduleNo)
        : new DummyScheduleElementHandler(new() { startDate = startDate, endDate = endDate, endTime = TimeSpan.FromDays(1) });

    /// <summary>Whether the schedule applies at this time. Always true if there is no schedule.</summary>
    public bool CheckEnable(DateTime checkTime) => element?.CheckEnable(checkTime) ?? true;
    public bool CheckEnableOverlapping(ScheduleElement? schedule) => element?.CheckEnableOverlapping(schedule) ?? false;
}

/// <summary>A schedule that is not in the table but has dates of its own.</summary>
public sealed class DummyScheduleElementHandler(ScheduleElement own) : ScheduleElementHandler
{
    const int OwnKey = 999999999;

    protected override int key
    {
        get => OwnKey;
        set { }
    }

    protected override ScheduleElement? masterElement => own;
}
