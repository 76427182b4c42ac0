/*
 * Builds the rows of bonuses from two server replies and shows the description of the chosen one.
 * SetDataTask hides the rows of an earlier call, collects BarData for the account from
 * GetBuffExBarDataListTask and for the party from GetPartyBarDataList, puts a total before them
 * and gives each to a bar from GetBarController. Courses have a second source: PayingCourseInfo is
 * requested, and Hold merges it into the buffs of the reply. Bars are pooled in barControllerList,
 * while each BarData is shared with its bar, which advances the used times in it.
 */
using System.Collections;
using static BuffExElement.BuffExEffectType;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Lists all bonuses that the player has now. The first row sums them up.</summary>
public sealed class BonusEffectContentViewController : FrameContentViewControllerAbstract
{
    /// <summary>
    /// Pool of rows in the order of their creation. A row whose object is inactive is free for
    /// reuse.
    /// </summary>
    readonly List<BonusEffectBarController> barControllerList = [];
    BonusEffectContentView view = null!;

    /// <summary>
    /// Data of a row. Some bonuses last for seconds of play, others for seconds of real time (those in the properties with "Abs").
    /// </summary>
    public sealed class BarData
    {
        public string name = "";
        /// <summary>
        /// Ends and used times are in seconds, and the rest is end minus use. The used times are
        /// fractional because the bar adds the length of each frame.
        /// </summary>
        public int timeEnd, timeAbsEnd;
        public double timeUse, timeAbsUse;
        /// <summary>
        /// Hides the time and also stops the bar from counting it.
        /// </summary>
        public bool timeHide;
        public readonly BonusEffectData bonusEffectData = new();
        public List<SkillItemElement> partySkills = [];
    }

    /// <summary>
    /// A packet that is null adds no rows. If both are, only the total is left, with the text for
    /// no effects.
    /// </summary>
    public IEnumerator SetDataTask(BuffExListResponsePacket? buffExListPacket, PartyGetBonusInfoResponse? partyGetBonusInfoPacket)
    {
        // Frees all rows before any is handed out, so that they are refilled from the start of the
        // pool.
        foreach (var bar in barControllerList)
        {
            bar.IsOn(false);
            bar.Object.Active = false;
        }
        var rows = new List<BarData>();
        if (buffExListPacket is not null)
            yield return GetBuffExBarDataListTask(rows.AddRange, buffExListPacket);
        if (partyGetBonusInfoPacket is not null)
            rows.AddRange(GetPartyBarDataList(partyGetBonusInfoPacket));

        // The total has no time of its own, because the bonuses in it can end at different times.
        var total = new BarData { name = GetStringTable(PartyInfoUI17), timeHide = true };
        foreach (var row in rows)
            total.bonusEffectData.Add(row.bonusEffectData);
        // A skill that occurs more than once is listed once.
        total.partySkills = [.. rows.SelectMany(row => row.partySkills).DistinctBy(skill => skill.skill_item_no)];
        // The total must come first: the first free bar is the first of the pool, which is the one
        // selected below.
        foreach (var row in rows.Prepend(total))
            GetBarController().SetData(SetDescription, row);
        barControllerList[0].IsOn(true);
        // Selecting the first row raises no event if it was selected already, so its description is set here.
        SetDescription(BonusEffectBarController.GetDescription(total));
    }

    public void SetDescription(string text) => view.descriptionText.Value = text.Length > 0 ? text : GetStringTable(MypageUI39);

    public static IEnumerable<BarData> GetPartyBarDataList(PartyGetBonusInfoResponse packet)
    {
        // Row returns null if none of the three percentages is above zero, and the row is then
        // left out.
        if (Row(PartyInfoUI21, packet.fullPartyExpPercentage, packet.fullPartyJobExpPercentage, packet.fullPartyDropPercentage) is { } full)
            yield return full;
        if (Row(PartyInfoUI22, packet.linkBuffExpPercentage, packet.linkBuffJobExpPercentage, packet.linkBuffDropPercentage) is { } link)
            yield return link;
        if (packet.partyBuffSkillItemS is { Length: > 0 } skills)
            yield return new()
            {
                name = GetStringTable(PartyInfoUI23), timeHide = true,
                partySkills = [.. skills.Where(no => no > 0).Select(GlobalResources.instance.skillItemData.Find).OfType<SkillItemElement>()],
            };

        static BarData? Row(TableData name, int exp, int jobExp, int drop)
        {
            if (exp <= 0 && jobExp <= 0 && drop <= 0)
                return null;
            var row = new BarData { name = GetStringTable(name), timeHide = true };
            row.bonusEffectData.exp = exp;
            row.bonusEffectData.jobexp = jobExp;
            row.bonusEffectData.drop = drop;
            return row;
        }
    }

    protected override void OnCreate()
    {
        view = Get<BonusEffectContentView>()!;
        view.rightTitleText.Value = GetStringTable(MypageUI11);
    }

    BonusEffectBarController GetBarController()
    {
        // Find takes the first free bar in the pool, which keeps the rows on screen in the order
        // of the data. A new bar is made only when all are in use.
        if (barControllerList.Find(bar => !bar.Object.Active) is { } free)
        {
            free.Object.Active = true;
            return free;
        }
        var row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, view.leftScrollView.Content!.Object);
        row.toggle.Group = view.toggleGroup;
        row.toggle.GetOrAddComponent<PressedByFocus>();
        var bar = row.Object.GetOrAdd<BonusEffectBarController>();
        barControllerList.Add(bar);
        return bar;
    }

    // Bonuses of the account: paid subscriptions (courses), and effects that last for a while.

    public enum CourseType { Course300, Course500, Course700, CourseAll, Course1Year }

    /// <summary>A paid subscription and its effect, from which a row is made.</summary>
    sealed class Course(CourseType type, TableData name, int buffId)
    {
        public readonly CourseType type = type;
        public readonly TableData name = name;
        public readonly int buffId = buffId;
        public BuffExInfo? buff;
        public bool isTimeHidden;
    }

    static ConstData Constants => GlobalResources.instance.constData;

    IEnumerator GetBuffExBarDataListTask(Action<List<BarData>> callBack, BuffExListResponsePacket buffExListPacket)
    {
        // The order matters: Hold is called below by index, and the first three are the ones that
        // together bring the extra effect of CourseAll. That one has no entry here, because it is
        // not a subscription of its own.
        Course[] courses =
        [
            new(CourseType.Course300, MypageUI18, Constants.buffExAccountCourse300),
            new(CourseType.Course500, MypageUI19, Constants.buffExAccountCourse500),
            new(CourseType.Course700, MypageUI20, Constants.buffExAccountCourse700),
            new(CourseType.Course1Year, MypageUI40, Constants.buffExAccountCourse1Year),
        ];
        var buffs = buffExListPacket.BuffEx ?? [];
        foreach (var buff in buffs)
        {
            // Buffs that match no course are left for the end of the method, where they get rows
            // of their own.
            if (Array.Find(courses, course => course.buffId == buff.id) is { } course)
                course.buff = buff;
        }
        // Fetches the time in the time zone of the game's events, because the end of subscriptions is given in it.
        var now = SceneManager.serverTimeManager.EmulationTime;
        yield return CommonApi.GetServerTimeOnLocale(time => now = time);
        var paid = new PayingCourseInfo();
        yield return PayingCourseInfo.Request(paid, GameSystem.inst);
        // After a failed request the courses are shown just as the buffs of the reply give them.
        if (!paid.IsRequestError)
        {
            // Two course types share this row, and its end is taken from TimeLimit_Normal300 for
            // both.
            Hold(courses[0], paid.IsCourseType_Normal300 || paid.IsCourseType_Normal350, paid.TimeLimit_Normal300, now);
            Hold(courses[1], paid.IsCourseType_Normal500, paid.TimeLimit_Normal500, now);
            Hold(courses[2], paid.IsCourseType_Normal700, paid.TimeLimit_Normal700, now);
            Hold(courses[3], paid.IsCourseType_Normal1Year, paid.TimeLimit_Normal1Year, now);
        }

        // A course has a buff here if the reply contained it or if Hold found it to be held.
        var rows = courses.Where(course => course.buff is not null).Select(RowOf).ToList();
        // The one-year course does not count for this. As the first three rows are then certain to
        // exist, index 3 puts the extra row right behind them and before the one-year course.
        if (courses.Take(3).All(course => course.buff is not null))
        {
            var all = new BarData { name = GetStringTable(MypageUI34), timeHide = true };
            all.bonusEffectData.Add(GetCourseData(CourseType.CourseAll));
            rows.Insert(3, all);
        }
        // Leaves out courses, which have rows already, and buffs whose first effect is a Script. A
        // buff without any effect data passes, since null differs from Script.
        rows.AddRange(buffs.Where(buff => !Array.Exists(courses, course => course.buffId == buff.id)
            && GlobalResources.instance.buffExData.Find(buff.id).FirstOrDefault()?.effect_type != Script).Select(RowOf));
        callBack(rows);
    }

    /// <summary>
    /// Merges a held subscription into its course, so that it gets a row even if the reply had no
    /// buff for it.
    /// </summary>
    static void Hold(Course course, bool isHeld, DateTime? end, DateTime now)
    {
        if (!isHeld)
            return;
        // A missing buff starts with all times at zero. The value is a copy, so it has to be
        // stored back into the course at the end.
        var buff = course.buff ?? new();
        // A subscription without an end is shown without a time.
        if (end is not { } limit)
            course.isTimeHidden = true;
        else if ((int)(limit - now).TotalSeconds is var rest && rest > buff.time_abs_end - buff.time_abs_use)
        {
            // The later end wins. With an end of 1000 and 400 used, 600 seconds remain, so a
            // subscription with 5000 left sets the end to 5000 and the use to 0, while one with
            // 500 left changes nothing.
            buff.time_abs_end = rest;
            buff.time_abs_use = 0;
        }
        course.buff = buff;
    }

    /// <summary>
    /// Needs a course whose buff is set, which the caller's filter ensures. Only the real-time
    /// clock is filled; the other stays at zero and so never exceeds it.
    /// </summary>
    static BarData RowOf(Course course)
    {
        var row = new BarData
        {
            name = GetStringTable(course.name), timeHide = course.isTimeHidden,
            timeAbsEnd = course.buff!.Value.time_abs_end, timeAbsUse = course.buff.Value.time_abs_use,
        };
        // The effects of a course come from the constants, not from the effect data of its buff.
        row.bonusEffectData.Add(GetCourseData(course.type));
        return row;
    }

    static BarData RowOf(BuffExInfo buff)
    {
        var row = new BarData
        {
            name = NameOf(buff), timeEnd = buff.time_end, timeUse = buff.time_use, timeAbsEnd = buff.time_abs_end, timeAbsUse = buff.time_abs_use,
        };
        var effects = row.bonusEffectData;
        // A buff can have several effects, one for each entry. Types without a case change
        // nothing, but the buff keeps its row with name and time.
        foreach (var effect in GlobalResources.instance.buffExData.Find(buff.id))
        {
            switch (effect.effect_type)
            {
                case Exp: effects.exp = effect.effect_value; break;
                case JobExp: effects.jobexp = effect.effect_value; break;
                case Drop: effects.drop = effect.effect_value; break;
                case BagAdd: effects.bagCapacity = effect.effect_value; break;
                case ExtendAuto: effects.isExtendAuto = true; break;
            }
        }
        return row;
    }

    /// <summary>
    /// The name of the item is used only for the two kinds of buff items. Other buffs have no name,
    /// except the one with the id buffExTweetBuffId.
    /// </summary>
    static string NameOf(BuffExInfo buff) =>
        GlobalResources.instance.itemData.Find(buff.item_no) is
            { itemsubKind: ItemElement.NewItemSubKind.ACCOUNT_BUFF or ItemElement.NewItemSubKind.BILLING_BUFF } item ? item.jpName
        : buff.id == Constants.buffExTweetBuffId ? GetStringTable(MypageUI24) : "";

    static BonusEffectData GetCourseData(CourseType type)
    {
        // The word selects the constants of the course. Course300 gives "300" by cutting off the
        // prefix, so renaming such a member of the enum changes which constants are read.
        var word = type switch { CourseType.CourseAll => "All", CourseType.Course1Year => "Year", _ => type.ToString()["Course".Length..] };
        // Amounts are what the course adds, as GetText prints them with a plus sign. The shortcut
        // pages are therefore a difference: a maximum of 5 instead of 3 would give 2.
        return new()
        {
            drop = Constants.courseDropRate(word), exp = Constants.courseExpRate(word), jobexp = Constants.courseJobExpRate(word),
            bagCapacity = Constants.courseBagLimit(word), bagWeight = Constants.courseBagWeightLimit(word),
            auctionCapacity = Constants.courseAuctionDisplay(word), trade = Constants.courseTradeLimit(word),
            mail = Constants.courseMailAppendLimit(word), bagStack = Constants.courseBagItemStack(word),
            warehouseStack = Constants.courseWarehouseItemStack(word), isAllCourse = type == CourseType.CourseAll,
            shortCutMaxPage = type == CourseType.CourseAll ? Constants.shortcutPageMaxWithCourses - Constants.shortcutPageMax : 0,
        };
    }
}
