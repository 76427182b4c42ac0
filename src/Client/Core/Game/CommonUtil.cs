using System.Globalization;

namespace Morvik;

/// <summary>Rules of the game that several features need.</summary>
public static partial class CommonUtil
{
    static ConstData constants => GlobalResources.instance.constData;

    /// <summary>Whether an NPC serves only players with an account of the publisher.</summary>
    public static bool isNeedDravonoAccountNPC(int npcNo) =>
        constants.needDravonoAccountNpcs.Contains(npcNo.ToString(CultureInfo.InvariantCulture));

    /// <summary>Whether a map belongs to the tutorial. The constants table lists these maps as those without a lobby.</summary>
    public static bool CheckTutorialMap(int fieldNo) =>
        constants.notDispLobbyFieldNos.Any(entry => (int.TryParse(entry, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0) == fieldNo);

    /// <summary>Range of combat power in which to search for party members, for a player with the given power.</summary>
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

    /// <summary>Group of characters with whom auto-play stays together, such as the party members.</summary>
    public static AllyCoopType GetAutoPlayAllyCoopType() => GameSystem.inst.dungeonController?.allyCoopType ?? AllyCoopType.Party;

    /// <summary>Creates the badge that marks a menu button whose menu has news.</summary>
    public static SceneObject? CreateNotifyIcon() => Templates.Create("GELM/MainUI/NotifyIcon");
}
