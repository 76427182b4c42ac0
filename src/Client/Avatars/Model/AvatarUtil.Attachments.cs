// Weapons, accessories and what shines around them go to the bones of a body.
public partial class AvatarUtil
{
    /// <summary>What is made for the right hand shows its other side in the left one; these turn back.</summary>
    const string rotateEffectName = "efc_180", rotateEffectName_Y = "efc_180_y", rotateEffectName_Z = "efc_180_z";

    /// <summary>Puts a weapon on a bone; the left hand holds the mirror image of what is made for the right one.</summary>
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
        // Some motions let a weapon shrink to nothing.
        var watch = weaponObj.Add<ZeroScaleAction>();
        effects.ForEach(watch.AddTargetObject);
    }

    /// <summary>A shield hangs from the arm, everything else from the hand.</summary>
    public static void SetLeftWeapon(Rig body, SceneObject? weaponObj, int leftWepNo) => SetWeapon(body, weaponObj,
        GlobalResources.instance.itemData.Find(leftWepNo) is { isShield: true } ? avatargen.boneName_LeftForeArm : avatargen.boneName_LeftWeapon, isReversal: true);

    /// <summary>An accessory names the bone that carries it by its first child of such a name; without one it hangs from the hips.</summary>
    public static void SetAcce(Rig body, SceneObject accessory)
    {
        var bone = accessory.Children.Select(child => body.Find(child.Name)).FirstOrDefault(found => found is not null) ?? body.Find(avatargen.boneName_Hips)!;
        accessory.SetParent(bone.Object, keepWorld: false);
        accessory.Transform.Place(Vector3.Zero, Quaternion.Identity, accessory.Transform.LocalScale);
    }

    /// <summary>Hands what shines around a part to the bones by whose names it is sorted.</summary>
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

    /// <summary>Lets an accessory send its lights out from all over a body.</summary>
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
