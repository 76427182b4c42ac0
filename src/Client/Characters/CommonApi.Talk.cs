using System.Collections;

public partial class CommonApi
{
    /// <summary>Shows what somebody says on an occasion, page by page, and ends when it was read.</summary>
    public static IEnumerator PagedMessageExec(int npcNo, byte textID) => PagedMessageExec(GlobalResources.instance.npcData.Find(npcNo), textID);

    public static IEnumerator PagedMessageExec(NPCElement? npcElement, byte textID)
    {
        if (npcElement == null)
            yield break;
        var window = PagedMessageWindow.Create(null);
        window.SetMessageInfo(GlobalResources.instance.npcTextData.GetText(npcElement.npcNo, textID), npcElement.name, null);
        yield return new Until(() => !window.Exists());
    }
}
