using System.Runtime.CompilerServices;

namespace GELM.Achievement;

// Ways to open the achievement window.
public static class AchievementWindows
{
    extension(META)
    {
        /// <summary>Opens the achievement window.</summary>
        /// <param name="achieveNo">Achievement to choose first, or 0.</param>
        /// <param name="isGuild">Whether to show the guild's achievements in place of the player's own.</param>
        /// <param name="navigation">Stack of windows on which the window opens; null opens it on a stack of its own.</param>
        public static FrameWindowSingleView CreateMainWindow(int achieveNo, bool isGuild, FrameWindowNavigation? navigation)
        {
            var page = AchievementContentViewController.Create(achieveNo, isGuild);
            var window = FrameWindowSingleView.Create(StringTable.GetStringTable(StringTable.TableData.AchievementMenuUI1), page.contentView,
                UiWindowNameEnum.AchievementCategoryMenu);
            page.frameWindowController = window;
            (navigation ?? window.frameWindowNavigation).PushFrameWindow(window, isOverlay: false);
            page.UpdateContent(isForce: true);
            return window;
        }

        public static FrameWindowSingleView CreateMainWindow(int achieveNo, FrameWindowNavigation? navigation) =>
            CreateMainWindow(achieveNo, GlobalResources.instance.achievementData.Find(achieveNo) is { isGuildAchieve: true }, navigation);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.ACHIEVE, () => META.CreateMainWindow(0, null).Object);
        GuildManagerWindowController.AddWindow(GuildManagerWindowController.Category.Achieve, StringTable.TableData.AchievementMenuUI1, "menu-achievements",
            (_, navigation) => META.CreateMainWindow(0, isGuild: true, navigation));
    }
}
