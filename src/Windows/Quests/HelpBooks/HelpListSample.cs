using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Sample data for the window preview: a few help pages, two of them new.</summary>
static class HelpListSample
{
    static readonly string[] pages = ["Walking and fighting", "Gear", "Quests and deeds", "Skills", "Your bar", "Friends", "Auto-play"];

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<HelpListContentView>(Fill);

    static void Fill(HelpListContentView page)
    {
        for (var i = 0; i < pages.Length; i++)
            page.AddCell(_ => { }, pages[i], dispNewLabel: i > 4);
    }
}
