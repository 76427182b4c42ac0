/// <summary>Finds the characters of the field, whoever keeps them.</summary>
public sealed partial class FieldPlayerManager : Component
{
    public static FieldPlayerManager inst { get; private set; } = null!;

    protected override void OnCreate() => inst = this;

    public FieldPlayerController? GetFieldPlayerBySeatId(SeatNo seat)
    {
        if (PlayerController.inst.Exists() && PlayerController.inst.seatId == seat)
            return PlayerController.inst;
        return SceneManager.opcManager.GetOPCBySeatId(seat) ?? SceneManager.mobManager.FindSpownMonsterBySeatId(seat);
    }

    /// <summary>Takes a character out of the field.</summary>
    public void Remove(SeatNo seat)
    {
        if (GetFieldPlayerBySeatId(seat) is not { } character)
            return;
        SceneManager.mobManager.RemoveSpownMonster(character);
        SceneManager.opcManager.Remove(character);
    }

    /// <summary>How far characters are shown.</summary>
    public float GetDrawDist() => Math.Max(SceneManager.mobManager.drawMonsterDistance, SceneManager.opcManager.GetDrawDist());

    public void Reset()
    {
        SceneManager.mobManager.Reset();
        SceneManager.opcManager.Reset();
    }

    public void ClearConstCache()
    {
    }
}
