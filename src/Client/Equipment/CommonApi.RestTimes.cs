public partial class CommonApi
{
    /// <summary>Requests the seconds for which the worn key of a mount still works.</summary>
    public static TaskHandle GetMountRestTimeStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.TryInt(0) ?? 0), "GetJuelRestTime");

    /// <summary>Requests the seconds for which the worn orb still works.</summary>
    public static TaskHandle GetJuelRestTimeStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.TryInt(0) ?? 0), "GetJuel2RestTime");
}
