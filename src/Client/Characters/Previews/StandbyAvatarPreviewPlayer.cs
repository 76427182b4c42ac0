/// <summary>Stands at ease, its weapons put away.</summary>
public sealed class StandbyAvatarPreviewPlayer : AvatarPreviewPlayer
{
    public override void SetAvatar(SceneObject model)
    {
        base.SetAvatar(model);
        foreach (var hand in (string[])["RightWeapon", "LeftWeapon"])
        {
            foreach (var weapon in model.FindDeep(hand)?.Children ?? [])
                weapon.Active = false;
        }
    }
}
