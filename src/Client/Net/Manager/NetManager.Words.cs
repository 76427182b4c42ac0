using System.Collections;

public partial class NetManager
{
    /// <summary>
    /// Sends a text that the player has written, such as a chat message. If the connection is lost, the text is sent as soon as there is a
    /// new connection, unless the player has changed to another character by then.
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
