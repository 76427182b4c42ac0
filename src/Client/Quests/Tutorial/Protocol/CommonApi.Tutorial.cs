using System.Collections;

public partial class CommonApi
{
    /// <summary>Requests the time at which the account finished the tutorial.</summary>
    public static TaskHandle TutorialCleardTimeGetStart(Action<GetCompletedTutorialResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GetCompletedTutorialRequestPacket());

    /// <summary>
    /// Checks over a separate connection whether the account has finished the tutorial. The callback is not called if there is no response.
    /// </summary>
    public static TaskHandle TutorialClearCheck(Action<bool> dst)
    {
        return NetManager.inst.StartTask(Ask());

        IEnumerator Ask()
        {
            if (!GlobalResources.instance.constData.enableTutorialCharaMakeLock)
            {
                dst(true);
                yield break;
            }
            yield return NetManager.inst.StartAuth();
            yield return NetManager.inst.ExchangePacket<TutorialClearCheckResponsePacket>(reply => dst(reply.result), new TutorialClearCheckRequestPacket());
            NetManager.inst.EndAuth();
        }
    }
}
