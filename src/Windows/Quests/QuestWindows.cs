using System.Runtime.CompilerServices;
using SystemExtension.String;

namespace GELM.Quest;

// Methods that open the quest window.
public static class QuestWindows
{
    extension(META)
    {
        /// <summary>Opens the quest window.</summary>
        /// <param name="npcElement">NPC who gives quests; null for the main menu.</param>
        /// <param name="questId">Quest that is chosen at first, or 0. With an NPC, it is the only one.</param>
        /// <param name="navigation">Stack of windows on which the window opens; null for a stack of its own.</param>
        public static FrameWindowSingleView CreateMainWindow(NPCElement? npcElement, int questId, FrameWindowNavigation? navigation)
        {
            var page = QuestContentViewController.Create(npcElement, questId);
            var title = npcElement?.name.ToFlatText(nonBreak: true) ?? StringTable.GetStringTable(StringTable.TableData.IntegrateQuestTitle);
            var window = FrameWindowSingleView.Create(title, page.contentView, UiWindowNameEnum.AchievementCategoryMenu);
            page.frameWindowController = window;
            (navigation ?? window.frameWindowNavigation).PushFrameWindow(window, isOverlay: false);
            page.UpdateContent(isForce: true);
            return window;
        }

        public static FrameWindowSingleView CreateMainWindow(FrameWindowNavigation? navigation) => CreateMainWindow(null, 0, navigation);
        public static FrameWindowSingleView CreateMainWindow(NPCElement npcElement, FrameWindowNavigation? navigation) => CreateMainWindow(npcElement, 0, navigation);
        public static FrameWindowSingleView CreateMainWindow(int questId, FrameWindowNavigation? navigation) => CreateMainWindow(null, questId, navigation);

        /// <summary>Opens the quest window with the quest that the player is following.</summary>
        public static FrameWindowSingleView CreateTrackingQuestWindow() => CreateMainWindow(GameSystem.inst.questData.trackingQuestId, null);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.QUEST, () => META.CreateMainWindow(null).Object);
        MainUIAbstract.createTrackingQuest = () => META.CreateTrackingQuestWindow().Object;
        foreach (var kind in (ReadOnlySpan<NPCType>)[NPCType.Quest, NPCType.QuestDirectClear])
            NpcServices.AddWindow(kind, npc => META.CreateMainWindow(npc, null).Object);
    }
}
