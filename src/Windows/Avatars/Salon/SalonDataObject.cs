using static Morvik.Util.SalonUtil;

namespace Morvik.Salon;

/// <summary>Options that a hairdresser offers for the player's character, and those that the player has picked.</summary>
public sealed class SalonDataObject
{
    readonly AvatarDisplay m_originalAvatar = new(), m_editAvatar = new();
    readonly SalonEditData[] m_editData = Array.ConvertAll(Enum.GetValues<SalonType>(), type => new SalonEditData(null, type));
    readonly List<IHairSatonTypeElement>[] m_elementList = [[], [], [], []];
    bool m_displayHeadArmor;

    public SalonDataObject(FieldPlayerController player)
    {
        m_originalAvatar.set(player.avatarDisplay);
        m_editAvatar.set(player.avatarDisplay);
        LayDown();
        EquippedHeadArmor = m_originalAvatar.head_id_org != 0;
    }

    public SalonEditData[] GetEditSalonData => m_editData;

    /// <summary>Appearance shown in the preview, with all picked options.</summary>
    public AvatarDisplay EditAvatar => m_editAvatar;

    /// <summary>Appearance with all picked options and with the headgear and weapons that the character really wears.</summary>
    public AvatarDisplay ConfirmAvatar
    {
        get
        {
            var look = new AvatarDisplay();
            look.set(m_editAvatar);
            look.head_id_org = m_originalAvatar.head_id_org;
            look.rightweapon_id_org = m_originalAvatar.rightweapon_id_org;
            look.leftweapon_id_org = m_originalAvatar.leftweapon_id_org;
            return look;
        }
    }

    /// <summary>Whether the preview wears the headgear. Without it, more of the hair is visible.</summary>
    public bool DisplayHeadArmor
    {
        get => m_displayHeadArmor;
        set
        {
            m_displayHeadArmor = value;
            LayDown();
        }
    }

    public bool EquippedHeadArmor { get; set; }

    public bool IsChangeAny => Array.Exists(m_editData, slot => slot.IsChanged);

    public int NeedMoney => Picked.Sum(pick => pick.Price);

    /// <summary>Picked options that have to be paid for.</summary>
    public IEnumerable<IHairSatonTypeElement> Picked => m_editData.Where(slot => slot.IsChanged).Select(slot => slot.Element!);

    public void Initialize() => CreateSalonData(m_originalAvatar.sex_no);

    /// <summary>Finds the options for a gender. Those that the character already has are included even if they are not offered.</summary>
    public void CreateSalonData(int sex)
    {
        var tables = GlobalResources.instance;
        var showsAll = GELM.SalonWindowManager.IsDebug && GameSystemBase.isDevelopServer;
        Fill(SalonType.HairType, tables.hairSalonTypeData.elements, m_originalAvatar.hair_id_org, id => GetHairTypeInfo(id)?.sex == sex);
        Fill(SalonType.HairColor, tables.hairSalonColorData.elements, m_originalAvatar.hair_color_id_org, _ => true);
        Fill(SalonType.FaceType, tables.hairSalonFaceTypeData.elements, m_originalAvatar.face_id_org, id => GetFaceTypeInfo(id)?.sex == sex);
        Fill(SalonType.SkinColor, tables.hairSalonSkinColorData.elements, m_originalAvatar.body_color_id_org, _ => true);

        void Fill(SalonType type, IHairSatonTypeElement[] options, int current, Predicate<int> fits)
        {
            m_elementList[(int)type] = [.. options.Where(option => showsAll
                || (option.ClearQuest == 0 || GameSystem.inst.questData.CheckQuestClear(option.ClearQuest)) && fits(option.ID))];
            m_editData[(int)type] = new(Array.FindLast(options, option => option.ID == current) ?? options.FirstOrDefault(), type);
        }
    }

    public List<IHairSatonTypeElement> GetSalonItemList(SalonType type) => m_elementList[(int)type];

    public bool IsChange(SalonType type) => m_editData[(int)type].IsChanged;

    public bool Change(SalonType type, int index)
    {
        var pick = m_elementList[(int)type][index];
        m_editData[(int)type].Element = pick;
        switch (type)
        {
            case SalonType.HairType: m_editAvatar.hair_id_org = pick.ID; break;
            case SalonType.HairColor: m_editAvatar.hair_color_id_org = pick.ID; break;
            case SalonType.FaceType: m_editAvatar.face_id_org = pick.ID; break;
            case SalonType.SkinColor: m_editAvatar.body_color_id_org = pick.ID; break;
        }
        return true;
    }

    /// <summary>Discards all picked options.</summary>
    public void Restore()
    {
        m_editAvatar.set(m_originalAvatar);
        LayDown();
        Array.ForEach(m_editData, slot => slot.Reset());
    }

    /// <summary>Makes the picked options the character's real appearance, after they have been paid for.</summary>
    public void ReflectForOriginal()
    {
        m_originalAvatar.set(ConfirmAvatar);
        Array.ForEach(m_editData, slot => slot.ReflectForOriginal());
    }

    // Removes the weapons from the preview, because they could hide the face.
    void LayDown()
    {
        m_editAvatar.head_id_org = m_displayHeadArmor ? m_originalAvatar.head_id_org : 0;
        m_editAvatar.rightweapon_id_org = 0;
        m_editAvatar.leftweapon_id_org = 0;
    }

    /// <summary>Current and picked option of one kind, such as the hairstyle. Both are null if nothing is offered.</summary>
    public sealed class SalonEditData(IHairSatonTypeElement? element, SalonType type)
    {
        IHairSatonTypeElement? originalElement = element, editElement = element;

        public SalonType Type => type;
        public bool IsChanged => editElement != originalElement;
        public int OriginalID => originalElement?.ID ?? -1;

        public IHairSatonTypeElement? Element
        {
            get => editElement;
            set => editElement = value;
        }

        /// <summary>ID for the request to the server: that of the picked option, or a special value for no change.</summary>
        public int SendChangeID => IsChanged ? editElement!.ID
            : type == SalonType.FaceType ? HairSalonModifyRequest.UnchangedFace : HairSalonModifyRequest.Unchanged;

        public void Reset() => editElement = originalElement;
        public void ReflectForOriginal() => originalElement = editElement;
    }
}
