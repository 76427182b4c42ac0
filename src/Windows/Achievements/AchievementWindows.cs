using System.Runtime.CompilerServices;

namespace GELM.Achievement;

// The ways into the achievement window.
public static class AchievementWindows
{
    extension(META)
    {
        /// <summary>Opens the achievement window.</summary>
        /// <param name="achieveNo">The achievement that is chosen at first, or 0.</param>
        /// <param name="isGuild">Whether it shows what a guild achieves together.</param>
        /// <param name="navigation">The windows on which it opens, or none for a window of its own.</param>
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
