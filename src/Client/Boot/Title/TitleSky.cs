/// <summary>The moving background of the title screen: a landscape seen from above, with floating islands and kites.</summary>
public sealed class TitleSky : Component
{
    const double SwayTime = 40;

    /// <summary>
    /// Position and direction of the camera, which sways a little. The landscape contains only what the camera can see from there, so a
    /// change requires building the content again.
    /// </summary>
    public static readonly Vector3 CameraPlace = new(13, 12, -31), CameraAngles = new(-3, -24, 0);

    static readonly Vector3 CameraSway = new(0.5f, 4, 0.4f);

    static readonly (string Model, Vector3 Place, float Scale, float Yaw)[] Hanging =
    [
        ("stage/island", new(-32, 22, 6), 8, 20),
        ("stage/island", new(14, 20, 19), 8, 160),
        ("stage/island", new(-52, 42, 70), 7, 80),
        ("stage/island", new(-11, 27, 71), 5, 250),
        ("stage/island", new(-71, 40, 14), 7, 120),
        ("stage/island", new(32, 39, 57), 7, 0),
        ("stage/kite", new(-3, 20, -11), 1.9f, 156),
        ("stage/kite", new(9, 19, -7), 1.7f, 156),
    ];

    readonly List<(Transform Thing, Vector3 Place, float Yaw)> swaying = [];
    Transform eye = null!;

    protected override void OnCreate()
    {
        eye = new SceneObject("eye", Object).Add<Camera>().Transform;
        eye.Position = CameraPlace;
        foreach (var (model, place, scale, yaw) in Hanging)
            AssetBundleManager.instance.LoadAssetBundleObject((_, thing) => Hang(thing as SceneObject, place, scale, yaw), model);
    }

    protected override void OnUpdate()
    {
        eye.LocalAngles = CameraAngles + CameraSway * new Vector3(Wave(0, 2), Wave(0, 1), Wave(0.25, 1));
        for (var i = 0; i < swaying.Count; i++)
        {
            var (thing, place, yaw) = swaying[i];
            thing.Position = place + new Vector3(0, 0.5f * Wave(i * 0.37, 5), 0);
            thing.LocalAngles = new(0, yaw + 8 * Wave(i * 0.2, 2), 2 * Wave(i * 0.3, 4));
        }
    }

    void Hang(SceneObject? model, Vector3 place, float scale, float yaw)
    {
        if (model is null || !this.Exists())
            return;
        var thing = model.Clone(Object).Transform;
        thing.LocalScale = new(scale);
        swaying.Add((thing, place, yaw));
    }

    static float Wave(double start, int times) => MathF.Sin((float)((Clock.Now / SwayTime * times + start) % 1 * Math.Tau));
}
