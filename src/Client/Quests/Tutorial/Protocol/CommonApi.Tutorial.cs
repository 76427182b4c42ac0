using System.Collections;

public partial class CommonApi
{
    /// <summary>Whether the account is through with the tutorial; asked on a connection of its own. Without an answer it does not call back.</summary>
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
