using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Shows damage and healing as numbers that rise above the target.</summary>
public sealed partial class DamageView : Component
{
    public enum DamageType { ToEnemyDamage, ToOwnDamage, Heal }

    /// <summary>A damage number that is waiting to be shown.</summary>
    public sealed record DamageInfo(
        FieldPlayerController? owner, FieldPlayerController target, HitSkillResponsePacket response,
        double timeOutTime, DamageType damageType);

    const int DamagePoolMax = 30, DamageDispMax = 30;
    const float SameTargetDispInterval = 0.16f, SameTargetAddInterval = 0.08f;
    const float SkipMaxTime_OwnDmg = 5, SkipMaxTime_OwnAtk = 5, SkipMaxTime_OtherAtk = 1;
    const float showSelfDamageOffsetScale = 0.5f, showDefaultDamageScale = 1;

    /// <summary>
    /// Greatest height in metres at which a damage number appears. Above very tall monsters, such as bosses, numbers would be outside the
    /// screen.
    /// </summary>
    const float HighestStart = 3;

    static DamageView? _instance;

    [Bound] DamageLabel _labelPrefab = null!;
    readonly List<DamageLabel> dispLabelList = [], poolLabelList = [];
    readonly List<DamageInfo> reserveList = [];

    public static DamageView Instance => _instance.Exists() ? _instance
        : _instance = UIUtil.CreateUI<DamageView>("GELM/DamageView/DamageView", CanvasManager.Layer.LifeBar);

    /// <summary>Queues the damage number of a hit. It is shown as soon as there is space above the target.</summary>
    public void AddDamageDisp(HitSkillResponsePacket packet, FieldPlayerController targetFieldPlayer, FieldPlayerController? ownerFieldPlayer)
    {
        var patience = targetFieldPlayer.IsOwnPC ? SkipMaxTime_OwnDmg : IsOwnAttack(packet) ? SkipMaxTime_OwnAtk : SkipMaxTime_OtherAtk;
        var type = packet.inDamage < 0 ? DamageType.Heal : targetFieldPlayer.IsOwnPC ? DamageType.ToOwnDamage : DamageType.ToEnemyDamage;
        reserveList.Add(new(ownerFieldPlayer, targetFieldPlayer, packet, Clock.Now + patience, type));
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => Instance.DestroyAll());

    /// <summary>Removes all visible damage numbers.</summary>
    public void DestroyAll()
    {
        foreach (var label in dispLabelList)
            Release(label);
        dispLabelList.Clear();
    }

    // Runs after all characters have moved and before the layout of the user interface.
    protected override void OnLateUpdate()
    {
        if (reserveList.Count > 0)
            reserveList.RemoveAll(info => !MustWait(info));
        if (dispLabelList.Count == 0 || Camera.Main is not { } mainCamera)
            return;
        for (var i = 0; i < dispLabelList.Count; i++)
        {
            if (Advance(dispLabelList[i], mainCamera))
                continue;
            Release(dispLabelList[i]);
            dispLabelList.RemoveAt(i--);
        }
    }

    static bool IsOwnAttack(HitSkillResponsePacket packet) => PlayerController.inst.Exists() && packet.res_owner_seat_no == PlayerController.inst.seatId;

    /// <summary>
    /// Shows a damage number, unless the previous one on the same target has not risen far enough yet. Numbers that have waited too long
    /// are dropped. Returns true if the number must keep waiting.
    /// </summary>
    bool MustWait(DamageInfo info)
    {
        if (!info.target.Exists() || info.timeOutTime < Clock.Now)
            return false;
        if (dispLabelList.FindLast(label => label.packet!.inHitSeatNumber == info.response.inHitSeatNumber) is { lifeTime: < SameTargetAddInterval })
            return true;
        if (dispLabelList.Count >= DamageDispMax)
        {
            Release(dispLabelList[0]);
            dispLabelList.RemoveAt(0);
        }
        Show(info);
        return false;
    }

    void Show(DamageInfo info)
    {
        MakeRoom(info.response.inHitSeatNumber);
        DamageLabel label;
        if (poolLabelList.Count > 0)
        {
            label = poolLabelList[^1];
            poolLabelList.RemoveAt(poolLabelList.Count - 1);
            label.Object.SiblingIndex = int.MaxValue;
        }
        else
            label = _labelPrefab.AddCopy(Object);
        var height = Math.Min(info.target.tall * (info.target.IsOwnPC ? showSelfDamageOffsetScale : showDefaultDamageScale), HighestStart);
        label.Show(info.response, info.target.Transform.Position + new Vector3(0, height, 0), TextOf(info.response), GetColor(info),
            GetBackgroundSprite(info.response.criticaled, info.damageType), IsOwnAttack(info.response) ? CriticalColor_Own : CriticalColor_Other);
        dispLabelList.Add(label);
    }

    /// <summary>Moves the existing numbers above a target up, so that the next one does not cover them.</summary>
    void MakeRoom(SeatNo seat)
    {
        var push = 0f;
        for (var i = dispLabelList.Count - 1; i >= 0; i--)
        {
            var label = dispLabelList[i];
            if (label.packet!.inHitSeatNumber != seat)
                continue;
            if (push == 0)
                push = SameTargetDispInterval - label.lifeTime;
            if (push <= 0)
                return;
            label.lifeTime += push;
        }
    }

    void Release(DamageLabel label)
    {
        if (poolLabelList.Count >= DamagePoolMax)
        {
            label.Object.Destroy();
            return;
        }
        label.Dispose();
        poolLabelList.Add(label);
    }
}
