/// <summary>A preview of an idle character with sheathed weapons.</summary>
public sealed class StandbyAvatarPreviewPlayer : AvatarPreviewPlayer
{
    public override void SetAvatar(SceneObject model, AvatarDisplay? display, Config.GraphicConfig.QualityType quality,
        bool addAnimation = true, FixedAvatarType fixedType = FixedAvatarType.None)
    {
        base.SetAvatar(model, display, quality, addAnimation, fixedType);
        PutWeaponsAway();
    }
}
