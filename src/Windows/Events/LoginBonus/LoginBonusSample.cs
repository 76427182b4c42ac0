using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: calendar of a player who has logged in on twelve days.</summary>
static class LoginBonusSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<TotalLoginBonusContentView>(page =>
    {
        var calendar = page.Object.Add<TotalLoginBonusContentViewController>();
        calendar.StartTask(calendar.SetDataTask(new() { totalLoginBonusInfo = new() { chainGainCount = 12 } }, isStaging: false));
    });
}
