using System.Runtime.CompilerServices;

/// <summary>The calendar of somebody who came on twelve days.</summary>
static class LoginBonusSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<TotalLoginBonusContentView>(page =>
    {
        var calendar = page.Object.Add<TotalLoginBonusContentViewController>();
        calendar.StartTask(calendar.SetDataTask(new() { totalLoginBonusInfo = new() { chainGainCount = 12 } }, isStaging: false));
    });
}
