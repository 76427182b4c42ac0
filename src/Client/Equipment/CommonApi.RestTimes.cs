public partial class CommonApi
{
    /// <summary>How many seconds the worn key of a mount still works.</summary>
    public static TaskHandle GetMountRestTimeStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.TryInt(0) ?? 0), "GetJuelRestTime");

    /// <summary>The same of the worn jewel.</summary>
    public static TaskHandle GetJuelRestTimeStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.TryInt(0) ?? 0), "GetJuel2RestTime");
}
