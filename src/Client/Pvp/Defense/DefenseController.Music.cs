// A defence may have music of its own for waiting, fight, victory and defeat.
public partial class DefenseController
{
    // Null stands for the music of the field, an empty name for silence.
    string? lastBgmName;

    public override bool choosesMusic => roomElement?.GetUniqueBgmNames(SceneManager.inst.currentField).Count > 0;

    /// <summary>Music for players who arrive in a defence; null for that of the field.</summary>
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
