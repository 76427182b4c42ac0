using System.Globalization;

/// <summary>A recipe: its products, its materials, and the conditions for making it.</summary>
public sealed partial class ClientRecipesElement : TableSetMember, ITableRecord
{
    public enum RecipeType : byte
    {
        Non,
        /// <summary>Crafted by NPCs in workshops.</summary>
        Npc,
        /// <summary>Crafted by players who have learned the skill for it.</summary>
        Skill,
        /// <summary>Evolves a piece of equipment into another one.</summary>
        Evolution,
    }

    const int Rows = 5;

    int[] _triggerQuestIds = [], _triggerAchieveIds = [];

    public int recipe_no;
    string _recipe_name = "";
    public string recipe_description = "";

    /// <summary>ID of the skill that the recipe requires; 0 for none.</summary>
    public int usable_skill;
    public short releas_level_min, releas_level_max;

    public string success_effect_id = "", failue_effect_id = "", success_sound_id = "", failue_sound_id = "";
    public float success_effect_start_time, success_effect_disp_time, success_sound_start_time;
    public float failue_effect_start_time, failue_effect_disp_time, failue_sound_start_time;

    /// <summary>Name of the category. Recipes with the same name are listed together.</summary>
    public string category_name = "";

    /// <summary>Item that the player must own to see the recipe. It is not used up.</summary>
    public CreateMaterialInfo key_material_info;
    public CreateMaterialInfo[] createMaterialInfos { get; } = new CreateMaterialInfo[Rows];

    /// <summary>Possible products. The first one is the main product.</summary>
    public CreateProductInfo[] createProductInfos { get; } = new CreateProductInfo[Rows];
    public long create_cost;

    /// <summary>Visibility of the recipe. It is offered if the value is at least 2.</summary>
    public byte hide;

    /// <summary>ID of the workshop that offers the recipe.</summary>
    public int shop_no;
    public RecipeType recipeType;

    /// <summary>Whether the recipe takes an item apart. Such recipes are not offered by workshops or skills.</summary>
    public bool taking;

    /// <summary>Whether the recipe belongs to a series of evolutions.</summary>
    public bool is_origin_check;

    /// <summary>Whether the product gets new random bonuses instead of keeping those of the item that evolves.</summary>
    public bool isResetRandomStatus;
    public string permitLangCSV = "";

    /// <summary>Recipes with a higher value are listed first.</summary>
    public int sortPriority;

    /// <summary>Times at which the recipe is offered. Without a schedule it is always offered.</summary>
    public ScheduleElementHandler activeSchedule { get; private set; } = new();

    public record struct CreateMaterialInfo
    {
        public int item_no, need_count;

        /// <summary>Minimum upgrade level of the material.</summary>
        public int item_level;

        public readonly bool isUsed => item_no >= 1 && need_count >= 1;
    }

    public record struct CreateProductInfo
    {
        public int item_no, min_num, max_num;

        /// <summary>
        /// Probability of the product in percent. If the probabilities of all products add up to less than 100, the rest is the probability
        /// that the craft fails.
        /// </summary>
        public float probability;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref recipe_no);
        c.Str8(ref _recipe_name, recipe_no, column: 2);
        c.SkipStr8();
        c.I32(ref usable_skill, "SkillItems");
        c.Each(createMaterialInfos, (c, ref material) =>
        {
            c.I32(ref material.item_no, "Items");
            c.I32(ref material.need_count);
        }, "materials");
        c.Each(createProductInfos, (c, ref product) =>
        {
            c.I32(ref product.item_no, "Items");
            c.I32(ref product.min_num);
            c.I32(ref product.max_num);
            c.F32(ref product.probability);
        }, "products");
        Shows(c, ref success_effect_id, ref success_effect_start_time, ref success_effect_disp_time, ref success_sound_id, ref success_sound_start_time, "success");
        Shows(c, ref failue_effect_id, ref failue_effect_start_time, ref failue_effect_disp_time, ref failue_sound_id, ref failue_sound_start_time, "failue");
        c.Str8(ref category_name, recipe_no, column: 1);
        c.I32(ref key_material_info.item_no, "Items", "key_item_no");
        c.I32(ref key_material_info.need_count, name: "key_need_count");
        c.I32(ref key_material_info.item_level, name: "key_item_level");
        c.Each(createMaterialInfos, (c, ref material) => c.I32(ref material.item_level), "material_levels");
        c.I64(ref create_cost);
        c.U8(ref hide);
        c.I32(ref shop_no);
        c.U8(ref recipeType);
        c.I16(ref releas_level_min);
        c.I16(ref releas_level_max);
        c.Bool(ref taking);
        c.Str8(ref permitLangCSV);
        var start = DataAbstract.ParseDateTime(c.Str8("startDate"), DataAbstract.UnlimitStartDate);
        var end = DataAbstract.ParseDateTime(c.Str8("endDate"), DataAbstract.UnlimitEndDate);
        c.Bool(ref is_origin_check);
        c.Bool(ref isResetRandomStatus);
        _triggerQuestIds = Ids(c.Str16("triggerQuestIds"));
        _triggerAchieveIds = Ids(c.Str16("triggerAchieveIds"));
        c.Refer("triggerQuestIds", "Quests", _triggerQuestIds);
        c.Refer("triggerAchieveIds", "Acheivements", _triggerAchieveIds);
        c.I32(ref sortPriority);
        if (sortPriority < 1)
            sortPriority = int.MaxValue - recipe_no;
        c.Skip(1);
        if (c.buildVersion < 136)
            return;
        var scheduleNo = 0;
        c.I32(ref scheduleNo, "ScheduleSetting");
        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, start, end);
    }

    static void Shows(RecordCodec c, ref string effect, ref float effectStart, ref float effectTime, ref string sound, ref float soundStart, string end)
    {
        c.Str8(ref effect, "Effects", name: end + "_effect_id");
        c.F32(ref effectStart, end + "_effect_start_time");
        c.F32(ref effectTime, end + "_effect_disp_time");
        c.Str8(ref sound, "sounds", name: end + "_sound_id");
        c.F32(ref soundStart, end + "_sound_start_time");
    }

    static int[] Ids(string text) => [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries)
        .Select(id => int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0).Where(no => no > 0)];
}
