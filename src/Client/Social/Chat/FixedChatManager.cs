/// <summary>Says the fixed phrases, one in five seconds.</summary>
public sealed partial class FixedChatManager
{
    const double remarkInterval = 5;

    double remarkEnableTime;

    public GameEvent<bool> onRemarkChanged { get; } = new();

    public bool remarkEnable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onRemarkChanged.Raise(value);
        }
    } = true;

    public void ResetRemarkEnabledStartTime()
    {
        remarkEnableTime = Clock.Now + remarkInterval;
        remarkEnable = false;
    }

    public void Update()
    {
        if (!remarkEnable && remarkEnableTime < Clock.Now)
            remarkEnable = true;
    }
}
