/// <summary>Runs what happens when the player wants to say something.</summary>
public sealed partial class RemarkWindow
{
    public bool isBusy { get; private set; }

    /// <summary>The character that got the last whisper.</summary>
    public int lastSendCharaNo { get; set; }

    public void OpenWindow() => NotOpenYet.Tell("chat input");

    public void Reset() => (isBusy, lastSendCharaNo) = (false, 0);

    public void Update()
    {
    }
}
