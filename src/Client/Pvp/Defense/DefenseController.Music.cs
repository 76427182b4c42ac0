// A defence battle can have its own music while players wait, during the fight, and after a victory or defeat.
public partial class DefenseController
{
    // Name of the current music. Null stands for the map's own music, an empty name for silence.
    string? lastBgmName;

    public override bool choosesMusic => roomElement?.GetUniqueBgmNames(SceneManager.inst.currentField).Count > 0;

    /// <summary>Name of the music for players who arrive in a defence battle; null for the map's own music.</summary>
    public static string? GetInitialBgmNameOrNull(PvpRoomDetailInfo? detail, DefenseElement? defence)
    {
        if (defence is null || detail is not { roomMode: PvpRoomMode.Defense } room)
            return null;
        return room.waitTime_sec < 1 ? defence.playBgmName : defence.waitBgmName;
    }

    void ChangeBgm(string? name)
    {
        var usual = SceneManager.inst.currentField?.bgm_name;
        var next = name ?? usual;
        var previous = lastBgmName ?? usual;
        lastBgmName = name;
        if (next is null || next == previous || name is null && next.Length == 0)
            return;
        if (next.Length == 0)
            SceneManager.soundManager.BgmFadeOut(0);
        else
            SceneManager.soundManager.BgmCrossFade(next);
    }
}
