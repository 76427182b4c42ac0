/// <summary>Shows news on entering the lobby. There are none yet.</summary>
public static class PopupMessageExec
{
    public static void CreatePopupMessage(FieldElement? fieldElement, DateTime serverTime)
    {
    }
}
