using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    ConfigPage GetGraphicPage()
    {
        var config = graphicConfig;
        var sizes = Texts(OptionGraphicSettingUI8, OptionGraphicSettingUI7, OptionGraphicSettingUI6);
        var levels = Texts(OptionGraphicSettingUI19, OptionGraphicSettingUI18, OptionGraphicSettingUI17);
        var twoLevels = Texts(OptionGraphicSettingUI19, OptionGraphicSettingUI17);
        var scopes = Texts(OptionGraphicSettingUI10, OptionGraphicSettingUI30, OptionGraphicSettingUI11, OptionGraphicSettingUI66, OptionGraphicSettingUI9);
        var numbers = Texts(OptionGraphicSettingUI72, OptionGraphicSettingUI71, OptionGraphicSettingUI70, OptionGraphicSettingUI69);

        // Single graphics settings can only be changed if the player has chosen the preset "Custom".
        ConfigEditableType OwnChoice() => config.preset == GraphicConfig.PresetType.Custom ? ConfigEditableType.Ok : ConfigEditableType.Grayout;
        ConfigElement_StepSlider Quality(TableData title, Func<GraphicConfig.QualityType> load, Action<GraphicConfig.QualityType> store, string[] labels) =>
            Steps(title, load, store, first: 4 - labels.Length, labels, OwnChoice);

        IConfigElement[] qualities =
        [
            Quality(OptionGraphicSettingUI53, () => config.quality_MyPlayer, value => config.quality_MyPlayer = value, levels),
            Quality(OptionGraphicSettingUI63, () => config.quality_Friend, value => config.quality_Friend = value, levels),
            Quality(OptionGraphicSettingUI62, () => config.quality_Party, value => config.quality_Party = value, levels),
            Quality(OptionGraphicSettingUI61, () => config.quality_Guild, value => config.quality_Guild = value, levels),
            Quality(OptionGraphicSettingUI54, () => config.quality_OtherPlayer, value => config.quality_OtherPlayer = value, levels),
            Quality(OptionGraphicSettingUI64, () => config.quality_Pet, value => config.quality_Pet = value, twoLevels),
            Quality(OptionGraphicSettingUI65, () => config.quality_Npc, value => config.quality_Npc = value, levels),
            Quality(OptionGraphicSettingUI56, () => config.quality_Monster, value => config.quality_Monster = value, twoLevels),
            Quality(OptionGraphicSettingUI55, () => config.quality_Map, value => config.quality_Map = value, twoLevels),
            Quality(OptionGraphicSettingUI60, () => config.quality_Effect, value => config.quality_Effect = value, twoLevels),
            Quality(OptionGraphicSettingUI59, () => config.quality_Image, value => config.quality_Image = value, sizes),
        ];
        var preset = Steps(OptionGraphicSettingUI16, () => config.preset, value =>
        {
            config.preset = value;
            foreach (var quality in qualities)
                quality.ValueUpdate();
        }, first: 1, [.. levels, GetStringTable(OptionGraphicSettingUI57)]);

        return new(GetStringTable(OptionMenuUI2),
        [
            preset, .. qualities,
            Switch(OptionGraphicSettingUI51, () => config.dispDamageEffect, on => config.dispDamageEffect = on),
            Switch(OptionGraphicSettingUI75, () => config.showOnlyEffectiveSkills, on => config.showOnlyEffectiveSkills = on),
            Choice(OptionGraphicSettingUI28, () => config.drawScope_Effect, value => config.drawScope_Effect = value, first: 0, scopes),
            Choice(OptionGraphicSettingUI29, () => config.drawScope_DamageValue, value => config.drawScope_DamageValue = value, first: 0, scopes),
            Choice(OptionGraphicSettingUI34, () => config.drawScope_Pet, value => config.drawScope_Pet = value, first: 0, scopes),
            Choice(OptionGraphicSettingUI58, () => config.drawScope_SummonMob, value => config.drawScope_SummonMob = value, first: 0, scopes),
            Choice(OptionGraphicSettingUI67, () => config.drawScope_GuildIcon, value => config.drawScope_GuildIcon = value, first: 0, scopes),
            Steps(OptionGraphicSettingUI37, () => config.screenSize, value => config.screenSize = value, first: 0, sizes),
            Steps(OptionGraphicSettingUI3, () => config.drawNum, value => config.drawNum = value, first: 1, numbers),
            Steps(OptionGraphicSettingUI4, () => config.drawDistance, value => config.drawDistance = value, first: 1, levels),
            .. CameraDistance(),
            Steps(OptionGraphicSettingUI68, () => config.damageValueSize, value => config.damageValueSize = value, first: 1, sizes),
        ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-picture" };

        IConfigElement[] CameraDistance() => GlobalResources.instance.constData.enableCameraDistanceConfig
            ? [Steps(OptionGraphicSettingUI78, () => config.cameraDistanceType, value => config.cameraDistanceType = value, first: 1,
                Texts(OptionGraphicSettingUI8, OptionGraphicSettingUI6))]
            : [];
    }
}
