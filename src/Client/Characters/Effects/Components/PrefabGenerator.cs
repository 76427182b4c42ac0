/// <summary>
/// Creates random copies of its templates around its object, one after the other. The total number is `thisManyTimes` plus one.
/// </summary>
[EffectPart]
public sealed class PrefabGenerator : Component
{
    [Bound] public SceneObject[] createThis = [];
    [Bound] public int thisManyTimes = 3;
    [Bound] public float overThisTime = 1;
    [Bound] public float xWidth, yWidth, zWidth;
    [Bound] public float xRotMax, yRotMax = 180, zRotMax;
    [Bound] public bool allUseSameRotation, detachToWorld = true;

    bool allRotationDecided;
    Vector3 rotCur;
    float timeCounter, trigger;
    int effectCounter;

    protected override void OnStart() => trigger = overThisTime / thisManyTimes;

    protected override void OnUpdate()
    {
        timeCounter += (float)Clock.GameDelta;
        if (timeCounter <= trigger || effectCounter > thisManyTimes || createThis.Length == 0)
            return;
        var template = createThis[GameRandom.Range(0, createThis.Length)];
        if (!allUseSameRotation || !allRotationDecided)
        {
            var own = Transform.Rotation;
            rotCur = new Vector3(own.X, own.Y, own.Z) + Around(xRotMax, yRotMax, zRotMax);
            allRotationDecided = true;
        }
        var made = template.Clone();
        made.Transform.Position = Transform.Position + Around(xWidth / 2, yWidth / 2, zWidth / 2);
        made.Transform.Rotation = Transform.Rotation * Angles.ToRotation(rotCur);
        if (!detachToWorld)
            made.SetParent(Object);
        timeCounter -= trigger;
        effectCounter++;
    }

    static Vector3 Around(float x, float y, float z) => new(GameRandom.Range(-x, x), GameRandom.Range(-y, y), GameRandom.Range(-z, z));
}
