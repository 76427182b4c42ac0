using System.Collections;
using System.Globalization;
using static PagedMessageTags;

public partial class CommonApi
{
    /// <summary>Minimum height in metres of the speaker's name above the ground. At a lower height the text would hide it.</summary>
    const float LeastHeight = 1.75f;

    /// <summary>
    /// Shows an NPC's text page by page until the player has read it. The text's ID stands for an occasion, such as the end of a quest.
    /// </summary>
    public static IEnumerator PagedMessageExec(int npcNo, byte textID) => PagedMessageExec(GlobalResources.instance.npcData.Find(npcNo), textID);

    public static IEnumerator PagedMessageExec(NPCElement? npcElement, byte textID) => npcElement is null
        ? Enumerable.Empty<object>().GetEnumerator()
        : PagedMessageExec(GlobalResources.instance.npcTextData.GetText(npcElement.npcNo, textID), npcElement.name, null);

    /// <summary>Shows a text page by page until the player has read it or the coroutine is stopped.</summary>
    public static IEnumerator PagedMessageExec(string text, string name, FieldPlayerController? speaker)
    {
        var window = PagedMessageWindow.Create(null);
        try
        {
            window.SetMessageInfo(Stage(text, speaker), name, speaker);
            yield return Until.Gone(window);
        }
        finally
        {
            if (window.Exists())
                window.CloseTask();
        }
    }

    /// <summary>Shows a text while the player can continue to move, one line per page. The text stays readable in the chat.</summary>
    public static void SayInPassing(string text, string name)
    {
        foreach (var (other, words) in text.Split(NEXT_TAG).Select(PagedMessageWindow.WordsOf))
        {
            InformTextWindow.ShowText($"{other ?? name}: {words}");
            Chat.AddMessage(StringTable.uiLanguageType, other ?? name, words, ChatType.SAY, 0, isGm: false, 0);
        }
    }

    // Shows the speaker's model beside the text, unless the text itself specifies another one.
    static string Stage(string text, FieldPlayerController? speaker)
    {
        if (text.Length == 0 || speaker is not { isObjNPC: false } || text.Contains(TAG_HEAD + MODEL_TAG_DIST))
            return text;
        var up = Math.Max(LeastHeight - speaker.tall, 0).ToString(CultureInfo.InvariantCulture);
        return $"{TAG_HEAD}{MODEL_TAG_DIST}{MODEL_SPECIALPATH_NPC};{MODEL_TAG_ANCHOR}{MODEL_ANCHOR_LEFT};{MODEL_TAG_OFFSET}0,{up},0{TAG_BOTTOM}{text}";
    }
}
