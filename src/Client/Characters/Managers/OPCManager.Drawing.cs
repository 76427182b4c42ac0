// Chooses which other players are drawn: the nearest ones, up to the number that the settings allow.
public partial class OPCManager
{
    static readonly Comparison<FieldPlayerController> ByDistance = (a, b) => DistanceTo(a).CompareTo(DistanceTo(b));

    public static float DrawDistance => SceneManager.inst.graphicConfig.drawDistance switch
    {
        GraphicConfig.DrawDistanceType.Long => 40,
        GraphicConfig.DrawDistanceType.Middle => 30,
        _ => 20,
    };

    public float GetDrawDist() => !IsPvpField ? DrawDistance
        : isWatchMode ? GameConstants.Keep(static constants => constants.maxPvpWatchDistance) : GameConstants.Keep(static constants => constants.maxPvpDistance);

    public int GetDrawPersonNum() => IsPvpField ? MAX_PVP_PERSON_NUM : SceneManager.inst.graphicConfig.drawNum switch
    {
        GraphicConfig.DrawNumType.Middle => 10,
        GraphicConfig.DrawNumType.High => 20,
        GraphicConfig.DrawNumType.High2 => 50,
        _ => 0,
    };

    public void CreateDrawOPCList()
    {
        CheckPvField();
        var reach = GetDrawDist();
        var most = GetDrawPersonNum();
        var shown = 0;
        if (most > 0)
            opcList.Sort(ByDistance);
        foreach (var player in opcList)
        {
            if (!player.Exists())
                continue;
            var isChosen = player.eventstaff_type != 0 || (most == 0 ? player.isPartyMember : shown < most && DistanceTo(player) <= reach * reach);
            if (!isChosen)
                Hide(player);
            else
            {
                Show(player);
                shown++;
            }
        }
    }

    static float DistanceTo(FieldPlayerController player) =>
        player.Exists() ? Vector3.DistanceSquared(player.Transform.Position, PlayerController.inst.Transform.Position) : float.MaxValue;

    static void Show(FieldPlayerController player)
    {
        if (player.isRendering || player.isHiding)
            return;
        Draw(player, true);
        if (!player.isSheathe && player.isEmotioning)
            player.WeaponDispChange(false);
    }

    static void Hide(FieldPlayerController player)
    {
        if (player.isRendering || player.IsModelRender)
            Draw(player, false);
    }

    static void Draw(FieldPlayerController player, bool isDrawn)
    {
        CommonUtilBase.RenderChange(player.Object, isDrawn);
        player.isRendering = isDrawn;
        player.PetCtrl?.isVisible = isDrawn;
    }
}
