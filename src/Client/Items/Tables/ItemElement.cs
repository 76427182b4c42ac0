/// <summary>Record of an item in the item table.</summary>
public partial class ItemElement : TableSetMember, ITableRecord
{
    public int itemNo;
    public int[] equipJobIds = [];
    public int[] ignoreEquipJobIds = [];
    public string jpName = "";
    public string _jpDescription = "", _furigana = "";
    public NewItemKind itemKind;
    public NewItemSubKind itemsubKind;
    public byte isTrade, isSale, isDeposit, isShortCut;
    public int maxStack;
    public byte itemLv;
    public int weight;
    public int caseCapacitySize = 1;
    public long buyPrice, sellPrice;

    public int atkToPlayer, atkToMob, matkToPlayer, matkToMob;
    public int defToPlayer, mdefToPlayer, addDefToPlayer, addMdefToPlayer;
    public int defToMob, mdefToMob, addDefToMob, addMdefToMob;
    public int HIT, adjustHP, adjustSP;
    public int adjustSTR, adjustINT, adjustVIT, adjustMEN, adjustDEX;
    public int equipLv;
    public EquipGender gender;

    public string modelPath = "", modelPathMan = "", modelPathWoman = "", iconPath = "";
    public byte isHairDisp;
    public bool isFaceDisp, isHairWigDisp = true;

    public long upgExp;
    public int upgMaxLv;
    public float upgPhysicUpVal, upgMagicUpVal, upgHpUpVal, upgSpUpVal;

    /// <summary>Values whose meaning depends on the item's type.</summary>
    public int generalValue1, generalValue2;
    public int paymentValue;
    public string script = "";
    public float cooltime;

    /// <summary>Whether the weapon is held in one hand.</summary>
    public bool dualEquip;
    public int modelGroupID;
    public bool isRecycle, isTradeMaster;
    public byte rare;
    public int randomstatus_id;
    public bool isAstra, isMebiusFlg, isMateriaFlg, isRuneFlg;
    public bool fixing_owner_flg;
    public int recyclePoint;
    public int cost;
    public bool enable_mail_attach;
    public int slot_cap;
    public bool badStatusResistCaseInFlg;
    public int limitOverUpgExp, growSoulOrbExp;
    public ArmsType installingArmsType;
    public float minGuaranteedRate;

    /// <summary>Maximum price on the players' market; 0 if the item has no special limit.</summary>
    public float userMarketMaxPrice;
    public int materialGroupID;
    public int[] targetMaterialGroupIds = [];
    public DateTime? startTime, endTime, affectStartTime, affectEndTime;
    public int gettingExpirationMinits;
    public int appropreFeatureNo, characteristicType;
    public int defaultArousalCount, defaultLimitOverCount, defaultRefineCount;

    /// <summary>Whether the record is a copy made by <see cref="Clone"/>. Only copies may be changed.</summary>
    public bool isClone { get; private set; }

    public ItemElement Clone()
    {
        var copy = (ItemElement)MemberwiseClone();
        copy.isClone = true;
        return copy;
    }
}
