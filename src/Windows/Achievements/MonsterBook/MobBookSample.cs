using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: the monster book with every monster of the game.</summary>
static class MobBookSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<MobBookDetailContentView>(page => page.SetInfo(GlobalResources.instance.monsterData.FindAll(_ => true)));
}
