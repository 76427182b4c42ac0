using System.Globalization;

namespace Morvik;

/// <summary>Rules of the game that several features share.</summary>
public static partial class CommonUtil
{
    static ConstData constants => GlobalResources.instance.constData;

    /// <summary>Whether an NPC serves only players with an account of the maker.</summary>
    public static bool isNeedDravonoAccountNPC(int npcNo) =>
        constants.needDravonoAccountNpcs.Contains(npcNo.ToString(CultureInfo.InvariantCulture));

    /// <summary>Whether a field belongs to the tutorial, where no lobby is shown.</summary>
    public static bool CheckTutorialMap(int fieldNo) =>
        constants.notDispLobbyFieldNos.Any(entry => (int.TryParse(entry, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0) == fieldNo);

    /// <summary>The combat powers among which a search for companions looks.</summary>
    public static (int start, int length) CalcRecruitmentCombatRange(int value)
    {
        var unit = constants.recruitmentUnit;
        var ratio = Math.Clamp(constants.recruitmentRatio, 0, 1);
        var step = constants.recruitmentStep;
        var power = (int)(unit * MathF.Ceiling(value / unit));
        var lower = (int)(step * MathF.Floor((1 - ratio) * power / step));
        var upper = (int)(step * MathF.Ceiling((1 + ratio) * power / step));
        return (lower, upper - lower);
    }

    /// <summary>With whom auto-play stays together.</summary>
    public static AllyCoopType GetAutoPlayAllyCoopType() => GameSystem.inst.dungeonController?.allyCoopType ?? AllyCoopType.Party;

    /// <summary>A new badge for a button of the menu.</summary>
    public static SceneObject? CreateNotifyIcon() => Templates.Create("GELM/MainUI/NotifyIcon");
}
