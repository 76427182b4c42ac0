/// <summary>One form of a pet. A pet changes into its next form when it evolves.</summary>
public sealed class PetsElement : TableSetMember, ITableRecord
{
    const int CapacityVersion = 6, CrystalVersion = 7, AvatarVersion = 8;

    public enum PetRarity { ASTERISK, N, R, SR, SSR }

    public struct PetEvoItemInfo
    {
        public int evo_item_no;
        public short need_cnt;
    }

    public int pet_no;
    public string pet_name = "", pet_desc = "";
    public int base_pet_no;
    public byte rare, rank;
    public short max_lv;
    public int exp_table_no, material_exp, sell_price;
    public string script = "", model_path = "", icon_path = "";
    public int evo_cost, preview_setting;

    /// <summary>Number of units of the pet case's capacity that the pet takes up.</summary>
    public int caseCapacitySize = 1;

    public int base_hp, base_sp, base_str, base_int, base_vit, base_men, base_dex;
    public float up_rate_hp, up_rate_sp, up_rate_str, up_rate_int, up_rate_vit, up_rate_men, up_rate_dex;

    /// <summary>Whether the pet can be released for good in exchange for a keepsake item.</summary>
    public bool canConvertCrystal;

    /// <summary>Whether the pet is only decorative and gives no bonuses.</summary>
    public bool isAvatar;

    /// <summary>Items that the pet needs to evolve into its next form.</summary>
    public readonly PetEvoItemInfo[] evo_items = new PetEvoItemInfo[5];

    public string FullModelPath => $"{GameConstants.RESOURCE_PATH_PET}{model_path}/{model_path}";

    /// <summary>Compares pets by form and then by rarity. Pets without a rarity letter are the rarest.</summary>
    public static int CompareRarity(PetsElement item1, PetsElement item2) =>
        item1.rank != item2.rank ? item1.rank - item2.rank : Rarity(item1) - Rarity(item2);

    public void Fields(RecordCodec c)
    {
        c.I32(ref pet_no);
        c.Str8(ref pet_name, pet_no, column: 1);
        c.Str8(ref pet_desc, pet_no, column: 2);
        c.I32(ref base_pet_no, "Pets");
        c.U8(ref rare);
        c.U8(ref rank);
        c.I16(ref max_lv);
        c.I32(ref exp_table_no, "PetLevels");
        c.I32(ref material_exp);
        c.I32(ref sell_price);
        c.Str8(ref script);
        c.Str8(ref model_path, "pets");
        c.Each(evo_items, static (RecordCodec c, ref PetEvoItemInfo item) =>
        {
            c.I32(ref item.evo_item_no, "Items");
            c.I16(ref item.need_cnt);
        });
        c.Str8(ref icon_path, "item icons");
        c.I32(ref evo_cost);
        c.I32(ref preview_setting, "PreviewSettings");
        c.SkipStr16();
        c.SkipStr16();
        c.I32(ref base_hp);
        c.I32(ref base_sp);
        c.I32(ref base_str);
        c.I32(ref base_int);
        c.I32(ref base_vit);
        c.I32(ref base_men);
        c.I32(ref base_dex);
        c.F32(ref up_rate_hp);
        c.F32(ref up_rate_sp);
        c.F32(ref up_rate_str);
        c.F32(ref up_rate_int);
        c.F32(ref up_rate_vit);
        c.F32(ref up_rate_men);
        c.F32(ref up_rate_dex);
        if (c.buildVersion >= CapacityVersion)
        {
            c.I32(ref caseCapacitySize);
            caseCapacitySize = Math.Max(caseCapacitySize, 1);
        }
        if (c.buildVersion >= CrystalVersion)
            c.Bool(ref canConvertCrystal);
        if (c.buildVersion >= AvatarVersion)
            c.Bool(ref isAvatar);
    }

    static int Rarity(PetsElement pet) => pet.rare == 0 ? (int)PetRarity.SSR + 1 : pet.rare;

    // Levels and experience of a pet. The server uses the same methods.

    /// <summary>Bonuses that the pet gives at a level.</summary>
    public PetGetStatusEffectResponse.Info StatusAt(int level)
    {
        return new()
        {
            add_hp = At(base_hp, up_rate_hp),
            add_sp = At(base_sp, up_rate_sp),
            add_str = At(base_str, up_rate_str),
            add_int = At(base_int, up_rate_int),
            add_vit = At(base_vit, up_rate_vit),
            add_men = At(base_men, up_rate_men),
            add_dex = At(base_dex, up_rate_dex),
        };

        int At(int start, float rate) => start + (int)MathF.Floor(rate * level);
    }

    /// <summary>Total experience needed to reach a level.</summary>
    public long TotalExpOf(int level) => tables.petLevelsData.Find(exp_table_no, level)?.total_exp ?? 0;

    /// <summary>Experience that the pet still needs to reach its highest level.</summary>
    public long ExpToMax(int level, long exp) => TotalExpOf(max_lv) - TotalExpOf(level) - exp;

    /// <summary>
    /// Returns three values for a pet that gains more experience: the level it reaches, the experience still missing to the next level, and
    /// the total experience between these two levels. The last two are 0 at the highest level.
    /// </summary>
    public (int level, long rest, long span) LevelAfter(int level, long exp, long more)
    {
        var total = TotalExpOf(level) + exp + more;
        for (var next = level + 1; next <= max_lv; next++)
        {
            var end = TotalExpOf(next);
            if (total < end)
                return (next - 1, end - total, end - TotalExpOf(next - 1));
        }
        return (max_lv, 0, 0);
    }

    /// <summary>
    /// Price that shops pay for the pet. A guild skill can add a bonus, which is a float because the server sends it in this type.
    /// </summary>
    public long PriceWith(float bonusRate) => (long)Math.Ceiling((double)(1 + bonusRate) * sell_price);
}
