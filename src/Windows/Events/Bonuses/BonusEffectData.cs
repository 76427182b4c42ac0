using System.Text;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Effects of a bonus: percentages for experience and drops, more room in the bag, longer auto-play and so on.</summary>
public sealed class BonusEffectData
{
    public int drop, exp, jobexp;
    public int bagCapacity, bagWeight, auctionCapacity, trade, mail;
    public int bagStack, warehouseStack, shortCutMaxPage;
    public bool isAllCourse, isExtendAuto;

    /// <summary>
    /// Adds the effects of another bonus to this one, except longer auto-play, which is only shown in the row of the bonus itself.
    /// </summary>
    public void Add(BonusEffectData other)
    {
        drop += other.drop;
        exp += other.exp;
        jobexp += other.jobexp;
        bagCapacity += other.bagCapacity;
        bagWeight += other.bagWeight;
        auctionCapacity += other.auctionCapacity;
        trade += other.trade;
        mail += other.mail;
        bagStack += other.bagStack;
        warehouseStack += other.warehouseStack;
        shortCutMaxPage += other.shortCutMaxPage;
        isAllCourse |= other.isAllCourse;
    }

    /// <summary>Text with one line for each effect.</summary>
    public string GetText()
    {
        var text = new StringBuilder();
        Line(exp, MypageUI36, "%");
        Line(jobexp, MypageUI37, "%");
        if (drop > 0)
            text.Append(GetStringTable(MypageUI15, drop)).Append('\n');
        Line(bagCapacity, MypageUI33);
        Line(bagWeight, MypageUI43);
        Line(auctionCapacity, MypageUI30);
        Line(trade, MypageUI31);
        Line(mail, MypageUI32);
        Line(bagStack, MypageUI28);
        Line(warehouseStack, MypageUI29);
        Line(shortCutMaxPage, MypageUI35);
        if (isAllCourse)
            text.Append(GetStringTable(MypageUI38)).Append('\n');
        if (isExtendAuto)
            text.Append(GetStringTable(MypageUI46)).Append('\n');
        return text.ToString();

        void Line(int value, TableData name, string unit = "")
        {
            if (value > 0)
                text.Append($"{GetStringTable(name)} +{value}{unit}\n");
        }
    }
}
