using System.Runtime.CompilerServices;

namespace Config;

/// <summary>Sample data for the window preview: the settings as opened on the title screen.</summary>
static class ConfigSample
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample("GELM/Config/ConfigWindowContentView", () =>
        {
            var settings = new ConfigSetting(fromTitle: true);
            WindowPreview.RunInner(settings.Load());
            return ConfigWindowController.Create(new(StringTable.GetStringTable(StringTable.TableData.OptionMenuUI1), settings.data), null);
        });
    }
}
