using System.Runtime.CompilerServices;

/// <summary>Every monster that there is.</summary>
static class MobBookSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<MobBookDetailContentView>(page => page.SetInfo(GlobalResources.instance.monsterData.FindAll(_ => true)));
}
