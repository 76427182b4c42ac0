using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: deleted characters that can be restored.</summary>
static class RestoreCharacterSample
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<RestoreCharacterContentView>(page => page.SetList(
            [new() { number = 1204, name = "Mirel", level = 42, feature_no = 4 }, new() { number = 311, name = "Torvan the Patient", level = 27, feature_no = 2 }]));
    }
}
