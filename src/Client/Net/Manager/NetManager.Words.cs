using System.Collections;

public partial class NetManager
{
    /// <summary>
    /// Sends a text that the player has written. If the connection was lost meanwhile, it is sent once the connection is back, unless the
    /// player has changed to another character by then.
    /// </summary>
    public TaskHandle StartSendingWords(IEnumerator task)
    {
        return StartTask(Send());

        IEnumerator Send()
        {
            var writer = PlayerController.inst.playerNo;
            yield return new Until(() => isLogin && !isLoginWorking);
            if (PlayerController.inst.playerNo == writer)
                yield return task;
        }
    }
}
