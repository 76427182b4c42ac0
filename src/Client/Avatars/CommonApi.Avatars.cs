using System.Collections;

public partial class CommonApi
{
    /// <summary>Gets whether the account may wear rented costumes now.</summary>
    public static TaskHandle GetRentralAvatarEnable(Action<bool> dst) =>
        NetManager.inst.ExchangePacket<BuffExListResponsePacket>(reply =>
        {
            var rental = GlobalResources.instance.constData.buffRentalAvatarId;
            dst(rental > 0 && Array.Exists(reply.BuffEx!, buff => buff.id == rental));
        }, new BuffExListRequestPacket());

    /// <summary>Gets the rented costumes that the character wears; null if it may not wear any.</summary>
    public static TaskHandle GetCharacterEquipRentalAvatarList(Action<CharacterEquipRentalAvatarListResponsePacket?> dst)
    {
        return NetManager.inst.StartTask(Fetch());

        IEnumerator Fetch()
        {
            var isEnabled = false;
            yield return GetRentralAvatarEnable(answer => isEnabled = answer);
            if (isEnabled)
                yield return NetManager.inst.ExchangePacket<CharacterEquipRentalAvatarListResponsePacket>(dst, new CharacterEquipRentalAvatarListRequestPacket());
            else
                dst(null);
        }
    }

    /// <summary>Gets the costumes that the account can rent.</summary>
    public static TaskHandle GetRentalAvatarDetailList(Action<RentalAvatarDataListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new RentalAvatarDataListRequestPacket());

    /// <summary>Changes the shaders of a model for its preview in a window.</summary>
    public static void ChangePreviewShader(SceneObject preview_object) => AvatarUtil.SetPreviewShader(preview_object);

    /// <summary>Updates the look of the player's character to what it wears now.</summary>
    public static IEnumerator UpdatePlayerAvater(Action dst)
    {
        if (!PlayerController.inst.Exists())
            yield break;
        yield return NetManager.inst.AvatarUpdate(PlayerController.inst);
        dst();
    }
}
