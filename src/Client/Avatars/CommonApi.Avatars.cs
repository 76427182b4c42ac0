using System.Collections;

public partial class CommonApi
{
    /// <summary>Whether the account may wear rented costumes now.</summary>
    public static TaskHandle GetRentralAvatarEnable(Action<bool> dst) =>
        NetManager.inst.ExchangePacket<BuffExListResponsePacket>(reply =>
        {
            var rental = GlobalResources.instance.constData.buffRentalAvatarId;
            dst(rental > 0 && Array.Exists(reply.BuffEx!, buff => buff.id == rental));
        }, new BuffExListRequestPacket());

    /// <summary>Calls back with the rented costumes that the own character wears; none when it may wear none.</summary>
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

    /// <summary>The costumes that the account may rent.</summary>
    public static TaskHandle GetRentalAvatarDetailList(Action<RentalAvatarDataListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new RentalAvatarDataListRequestPacket());

    /// <summary>Lights a model for a window.</summary>
    public static void ChangePreviewShader(SceneObject preview_object) => AvatarUtil.SetPreviewShader(preview_object);

    /// <summary>Puts on the own character what it wears now.</summary>
    public static IEnumerator UpdatePlayerAvater(Action dst)
    {
        if (!PlayerController.inst.Exists())
            yield break;
        yield return NetManager.inst.AvatarUpdate(PlayerController.inst);
        dst();
    }
}
