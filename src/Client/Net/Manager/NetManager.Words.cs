using System.Collections;

public partial class NetManager
{
    /// <summary>
    /// Starts to send what the player has written. A lost line may have ended the writing: then it is sent as soon as the line is back, unless somebody
    /// else is played by then.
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
