/*
 * Registers, when the module is loaded, a callback that fills a CharacterSelectWindow in the
 * preview with two invented characters and an inChrMax of 3, one more than the list holds.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: characters to choose from.</summary>
static class CharacterSelectSample
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<CharacterSelectWindow>(window => window.SetCharaList(new()
        {
            inChrMax = 3,
            inCharaInfo =
            [
                new() { inCharaNo = 1204, inCharaName = "Mirel", inLv = 42, inJobNo = 1 },
                new() { inCharaNo = 311, inCharaName = "Torvan", inLv = 27, inJobNo = 1 },
            ],
        }, validExtension: false));
    }
}
