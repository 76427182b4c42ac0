public partial class CommonApi
{
    /// <summary>Requests the seconds for which the equipped item that summons a mount still works.</summary>
    public static TaskHandle GetMountRestTimeStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.TryInt(0) ?? 0), "GetJuelRestTime");

    /// <summary>Requests the seconds for which the equipped orb (a jewel with a temporary effect) still works.</summary>
    public static TaskHandle GetJuelRestTimeStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.TryInt(0) ?? 0), "GetJuel2RestTime");
}
