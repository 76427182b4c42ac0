/// <summary>The scene that is loaded once, on top of the logo. All of it lives on.</summary>
public static class GameSystemScene
{
    public const string Name = "SceneInitGameSystem";

    public static void Define() => Scenes.Define(Name, Build);

    static void Build()
    {
        var system = new SceneObject("GameSystem", isActive: false);
        AddHitShapes(new SceneObject("AttackTest", system));
        system.Add<GameSystem>();
        system.Add<TargetCameraWork>();
        // The field's managers look for the own character when they wake.
        AddPlayer();
        system.Active = true;
    }

    // The camera wakes with the first field.
    static void AddPlayer()
    {
        var camera = new SceneObject("Main Camera") { Tag = Camera.MainTag }.Add(new Camera { FieldOfView = 54 });
        camera.Enabled = false;
        camera.Object.KeepAcrossScenes();
        var player = new SceneObject("MyPlayer");
        player.Add<PlayerController>();
        player.KeepAcrossScenes();
    }

    // Copied whenever the area of an attack is to be seen.
    static void AddHitShapes(SceneObject owner)
    {
        var look = new Material("Effect");
        look.Set("_TintColor", new Vector4(1, 0.2f, 0.2f, 0.4f));
        owner.Add(new AttackTest
        {
            prefabSphere = Shape(HitShapes.Sphere),
            prefabCapsule = Shape(HitShapes.Capsule),
            prefabCylinder = Shape(HitShapes.Cylinder),
            prefabCone = Shape(HitShapes.Cone),
        });

        SceneObject Shape(Mesh mesh)
        {
            var shape = new SceneObject(mesh.Name, owner, isActive: false).Add<MeshRenderer>();
            shape.Mesh = mesh;
            shape.SharedMaterial = look;
            shape.CastsShadow = false;
            return shape.Object;
        }
    }
}
