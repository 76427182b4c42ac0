// Attaches weapons, accessories and their visual effects to the bones of a character's body.
public partial class AvatarUtil
{
    /// <summary>Names of visual effects that must be rotated back, because weapons in the left hand are mirrored.</summary>
    const string rotateEffectName = "efc_180", rotateEffectName_Y = "efc_180_y", rotateEffectName_Z = "efc_180_z";

    /// <summary>Attaches a weapon to a bone. Weapon models are made for the right hand and are mirrored for the left hand.</summary>
    public static void SetWeapon(Rig body, SceneObject? weaponObj, string bone, bool isReversal)
    {
        if (!weaponObj.Exists() || body.Find(bone) is not { } place)
            return;
        weaponObj.SetParent(place.Object, keepWorld: false);
        weaponObj.Transform.Place(Vector3.Zero, Quaternion.Identity, isReversal ? new(-1, 1, 1) : Vector3.One);
        if (isReversal)
            RotateChildEffectObject(weaponObj);
        var effects = weaponObj.Children.Where(child => child.Name.StartsWith(avatargen.m_effectBaseObjectName, StringComparison.Ordinal)).ToList();
        if (effects.Count == 0)
            return;
        // Hides the weapon's effects while an animation scales the weapon down to nothing.
        var watch = weaponObj.Add<ZeroScaleAction>();
        effects.ForEach(watch.AddTargetObject);
    }

    /// <summary>Attaches a shield to the forearm, and any other item to the left hand.</summary>
    public static void SetLeftWeapon(Rig body, SceneObject? weaponObj, int leftWepNo) => SetWeapon(body, weaponObj,
        GlobalResources.instance.itemData.Find(leftWepNo) is { isShield: true } ? avatargen.boneName_LeftForeArm : avatargen.boneName_LeftWeapon, isReversal: true);

    /// <summary>
    /// Attaches an accessory to a bone of the body. A child object of the accessory has the bone's name; without one, the hips are used.
    /// </summary>
    public static void SetAcce(Rig body, SceneObject accessory)
    {
        var bone = accessory.Children.Select(child => body.Find(child.Name)).FirstOrDefault(found => found is not null) ?? body.Find(avatargen.boneName_Hips)!;
        accessory.SetParent(bone.Object, keepWorld: false);
        accessory.Transform.Place(Vector3.Zero, Quaternion.Identity, accessory.Transform.LocalScale);
    }

    /// <summary>Attaches the visual effects of a body part to bones. Each group of effects has the name of its bone.</summary>
    public static void SetEffectToBone(Rig body, SceneObject? effectObj)
    {
        foreach (var group in effectObj.Exists() ? effectObj.Children.ToArray() : [])
        {
            if (body.Find(group.Name) is not { } bone)
                continue;
            foreach (var effect in group.Children.ToArray())
                effect.SetParent(bone.Object, keepWorld: false);
        }
    }

    /// <summary>Makes the particles of an accessory's effects start on the whole surface of a body.</summary>
    public static void SetShape(SceneObject acceObj, SceneObject target)
    {
        if (acceObj.GetBelow<SkinnedMeshShape>() is { } shape)
            shape.SetMeshRenderer(target.GetBelow<MeshRenderer>());
    }

    static void RotateChildEffectObject(SceneObject obj)
    {
        foreach (var child in obj.Children)
        {
            if (child.Name is rotateEffectName or rotateEffectName_Z)
                child.Transform.Rotation = Angles.ToRotation(new(0, 0, 180)) * child.Transform.Rotation;
            else if (child.Name == rotateEffectName_Y)
                child.Transform.Rotation = Angles.ToRotation(new(0, 180, 0)) * child.Transform.Rotation;
        }
    }
}
