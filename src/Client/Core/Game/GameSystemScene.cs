/// <summary>
/// Creates the scene with the game system. It is loaded once, in addition to the logo scene, and all its objects exist until the game ends.
/// </summary>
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
        // Adds the player's own character before the managers of the map are activated, because they look for it at once.
        AddPlayer();
        system.Active = true;
    }

    // Creates the camera and the player's own character. The camera stays off until the first map is entered.
    static void AddPlayer()
    {
        var camera = new SceneObject("Main Camera") { Tag = Camera.MainTag }.Add(new Camera { FieldOfView = 54 });
        camera.Enabled = false;
        camera.Object.KeepAcrossScenes();
        var player = new SceneObject("MyPlayer");
        player.Add<PlayerController>();
        player.KeepAcrossScenes();
    }

    // Creates the templates of the shapes that show the areas of attacks. The templates are copied when needed.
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
