public sealed class MentenansSettingService : XMLSettingServiceAbstract<MentenansSetting>
{
    protected override string url => Morvik.Core.Environment.webServerUrl + string.Format(
        Morvik.Core.Environment.maintenanceSettingFileName, Morvik.TypeUtil.PlatformFilePrefix(Morvik.Core.Environment.currentPlatformCode));
}
