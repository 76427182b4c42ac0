using System.Runtime.CompilerServices;

namespace GELM.AchievementEffect;

/// <summary>Sample data for the window preview: all achievements are completed.</summary>
static class AchievementEffectSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<MainContentView>(view => view.Object.Add<MainContentViewController>()
        .SetContent(GlobalResources.instance.achievementData.FindAll(_ => true).Select(deed => new AchieveClearInfo { achive_no = deed.achive_no })));
}
