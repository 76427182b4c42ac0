// Hitboxes of a character: the areas of its body that attacks can hit.
public partial class FieldPlayerController
{
    const float BodyMiddle = 0.9f;

    Cylinder[] damage_area_dataS = [new()];
    Transform?[] _damageBones = [];

    protected bool damage_area_updated = true;

    public float hitRadius = 0.8f, hitHeight = 1;

    /// <summary>Hitboxes of the parts of the body, at their positions in this frame.</summary>
    public Cylinder[] damage_areaS
    {
        get
        {
            if (damage_area_updated)
                PlaceDamageAreas();
            damage_area_updated = false;
            return damage_area_dataS;
        }
    }

    /// <summary>Point of the body to aim at.</summary>
    public Vector3 GetCenter() => IsMob && damage_areaS is [var first, ..] ? first.Center : Transform.Position + new Vector3(0, IsMob ? BodyMiddle : 0.8f, 0);

    /// <summary>Whether the character is at a point of the screen, and its distance from the camera.</summary>
    public bool IsHitScreenPosition(Vector2 point, out float depth, float maxDistance, float extraRadius)
    {
        depth = float.MaxValue;
        if (!Camera.Main.Exists() || PlayerController.inst is not { } own || Vector3.Distance(Transform.Position, own.Transform.Position) > maxDistance)
            return false;
        var camera = Camera.Main;
        foreach (ref readonly var area in damage_areaS.AsSpan())
        {
            var middle = camera.WorldToScreen(area.Center);
            if (middle.Z <= 0 || middle.X < 0 || middle.Y < 0 || middle.X > Screen.Main.Width || middle.Y > Screen.Main.Height)
                continue;
            var edge = camera.WorldToScreen(area.Center + camera.Transform.Right * (area.Radius + extraRadius));
            var reach = Vector2.Distance(new(middle.X, middle.Y), new(edge.X, edge.Y));
            if (Vector2.Distance(point, new(middle.X, middle.Y)) < reach)
                depth = Math.Min(depth, middle.Z);
        }
        return depth < float.MaxValue;
    }

    void LearnDamageAreas(MonsterElement row)
    {
        var count = Array.FindIndex(row.damage_area, area => area.damage_radius == 0);
        damage_area_dataS = new Cylinder[count < 0 ? row.damage_area.Length : count];
        _damageBones = [.. row.damage_area.Take(damage_area_dataS.Length).Select(area => getBone(area.bone_name))];
        damage_area_updated = true;
    }

    void PlaceDamageAreas()
    {
        if (!IsMonsterShaped || monster is null)
        {
            if (damage_area_dataS.Length != 1)
                damage_area_dataS = new Cylinder[1];
            damage_area_dataS[0] = new(Transform.Position + new Vector3(0, BodyMiddle, 0), hitRadius, hitHeight, 0);
            return;
        }
        for (var i = 0; i < damage_area_dataS.Length; i++)
        {
            ref readonly var area = ref monster.damage_area[i];
            damage_area_dataS[i] = i < _damageBones.Length && _damageBones[i] is { Object.IsDestroyed: false } bone
                ? new(bone.Position + Vector3.Transform(new(area.position_x, area.position_y, area.position_z), bone.Rotation), area.damage_radius, area.damage_radius, i)
                : new(Transform.Position, hitRadius, hitHeight, i);
        }
    }
}
