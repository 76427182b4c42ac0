/// <summary>Deactivates objects, such as the glow around a weapon, while another object is scaled to almost nothing.</summary>
[EffectPart]
public sealed class ZeroScaleAction : Component
{
    [Bound] float m_ZeroValue = 0.0005f;
    [Bound] SceneObject? m_ScaleObject;
    [Bound] readonly List<SceneObject> m_TargetObjectList = [];

    Action<SceneObject, bool>? m_Action;
    /// <summary>
    /// Starts as false, so the action first runs when the scale drops to the threshold; until then
    /// the targets keep the state they had.
    /// </summary>
    bool m_LastZeroFlag;

    public void SetZeroValue(float value) => m_ZeroValue = value;
    public void SetAction(Action<SceneObject, bool> action) => m_Action = action;
    public void SetScaleObject(SceneObject thing) => m_ScaleObject = thing;
    public void AddTargetObject(SceneObject thing) => m_TargetObjectList.Add(thing);

    protected override void OnCreate()
    {
        // This default and the next only fill gaps, so values set before creation win.
        m_ScaleObject ??= Object.Parent;
        m_Action ??= static (thing, isZero) => thing.Active = !isZero;
    }

    protected override void OnUpdate()
    {
        if (m_Action is null || !m_ScaleObject.Exists())
            return;
        // Squared lengths are compared, which needs no root. With 0.0005 the limit is 0.00000025:
        // a scale of 0.0002 on all axes gives 0.00000012 and counts as zero, 0.0003 gives
        // 0.00000027 and does not.
        var isZero = m_ScaleObject.Transform.LocalScale.LengthSquared() <= m_ZeroValue * m_ZeroValue;
        if (isZero == m_LastZeroFlag)
            return;
        foreach (var thing in m_TargetObjectList)
        {
            if (thing.Exists())
                m_Action(thing, isZero);
        }
        m_LastZeroFlag = isZero;
    }
}
