using System.Collections;
using GELM.Quest;
using static StringTable;
using static StringTable.TableData;

// A quest that has to be done before a skill can be learned is shown where somebody gives it.
public static partial class SkillMenuMethod
{
    static IEnumerator OfferQuest(QuestElement quest, NPCElement giver, string message, FrameWindowNavigation? navigation)
    {
        var isWanted = false;
        yield return YesNoDialog.Create(yes => isWanted = yes, "", message, GetStringTable(QuestNpcUI3), GetStringTable(TableData.CloseUI1));
        if (!isWanted)
            yield break;
        if (quest.triggerQuestIds.Exists(trigger => trigger > 0 && !LearnSkillDatas.IsClearQuest(trigger)))
        {
            yield return Tell(message);
            yield break;
        }
        var window = META.CreateMainWindow(giver, quest.questId, navigation);
        yield return Until.Gone(window);
    }
}
