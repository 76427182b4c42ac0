using System.Collections;

public partial class CommonApi
{
    /// <summary>Calls back with whether the account may wear rented costumes now.</summary>
    public static TaskHandle GetRentralAvatarEnable(Action<bool> dst) =>
        NetManager.inst.ExchangePacket<BuffExListResponsePacket>(reply =>
        {
            var rental = GlobalResources.instance.constData.buffRentalAvatarId;
            dst(rental > 0 && Array.Exists(reply.BuffEx!, buff => buff.id == rental));
        }, new BuffExListRequestPacket());

    /// <summary>
    /// Requests the rented costumes that the character wears. Calls back with null if the account may not wear rented costumes now.
    /// </summary>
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

    /// <summary>Requests the costumes that the account can rent.</summary>
    public static TaskHandle GetRentalAvatarDetailList(Action<RentalAvatarDataListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new RentalAvatarDataListRequestPacket());

    /// <summary>Changes the shaders of a model so that it can be previewed in a window.</summary>
    public static void ChangePreviewShader(SceneObject preview_object) => AvatarUtil.SetPreviewShader(preview_object);

    /// <summary>Updates the appearance of the player's character to the gear and costumes that it wears now.</summary>
    public static IEnumerator UpdatePlayerAvater(Action dst)
    {
        if (!PlayerController.inst.Exists())
            yield break;
        yield return NetManager.inst.AvatarUpdate(PlayerController.inst);
        dst();
    }
}
