using System.Runtime.CompilerServices;

/// <summary>Friends to choose from.</summary>
static class PlayerSelectSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<PlayerSelectContentView>(Fill);

    static void Fill(PlayerSelectContentView friends)
    {
        friends.targetList.Initialize();
        friends.selectedList.Initialize();
        friends.targetList.AddRangeItem([new() { inCharaNo = 1204, inCharaName = "Mirel", inLevel = 42, inJobNo = 1, inLogined = true },
            new() { inCharaNo = 311, inCharaName = "Torvan the Patient", inLevel = 27, inJobNo = 3, login_date = Clock.LocalTime.DateTime.AddDays(-3) }]);
        friends.targetList.UpdateContent();
        friends.selectedList.UpdateContent();
    }
}
