using System.Collections;

public partial class CommonApi
{
    /// <summary>Shows what somebody says on an occasion, page by page, and ends when it was read.</summary>
    public static IEnumerator PagedMessageExec(int npcNo, byte textID) => PagedMessageExec(GlobalResources.instance.npcData.Find(npcNo), textID);

    public static IEnumerator PagedMessageExec(NPCElement? npcElement, byte textID) => npcElement is null
        ? Enumerable.Empty<object>().GetEnumerator()
        : PagedMessageExec(GlobalResources.instance.npcTextData.GetText(npcElement.npcNo, textID), npcElement.name, null);

    /// <summary>Shows a text page by page until it was read, or whoever waits for that is stopped.</summary>
    public static IEnumerator PagedMessageExec(string text, string name, FieldPlayerController? speaker)
    {
        var window = PagedMessageWindow.Create(null);
        try
        {
            window.SetMessageInfo(text, name, speaker);
            yield return new Until(() => !window.Exists());
        }
        finally
        {
            if (window.Exists())
                window.CloseTask();
        }
    }
}
