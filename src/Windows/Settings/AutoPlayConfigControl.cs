using System.Runtime.CompilerServices;
using Config.Window;
using Morvik.AutoGuide;

namespace GELM;

/// <summary>The dialog with the settings of auto-play, which opens before auto-play starts. Changes take effect at once.</summary>
public sealed class AutoPlayConfigControl : Component
{
    public static AutoPlayConfigControl Create(Action<bool>? resultAction) => ConfigDialog
        .Create(resultAction, ConfigSetting.GetAutoPlayPage(SceneManager.inst.autoPlayConfig), StringTable.GetStringTable(StringTable.TableData.Common_Confirm_Title))
        .Object.Add<AutoPlayConfigControl>();

    [ModuleInitializer]
    internal static void Register() => AutoGuidePlayerController.openSettings = () => Create(null);

    protected override void OnDestroy() => SceneManager.inst.autoPlayConfig.Save();
}
