using System.Globalization;
using LocalServer;

// Each line of jobs against each other one, some hundred times in an arena, at two levels: Sparring [FIELD [LEVEL [OTHER LEVEL [FIGHTS]]]].
// Equals should fight for 20 to 60 seconds, no blow take more than a third of a life, and each line win 40 to 60 of a hundred times.
var numbers = args.Select(text => int.Parse(text, CultureInfo.InvariantCulture)).ToArray();
var (field, level) = (numbers.ElementAtOrDefault(0, 30406), numbers.ElementAtOrDefault(1, 20));
var (other, fights) = (numbers.ElementAtOrDefault(2, level), numbers.ElementAtOrDefault(3, 200));
Console.WriteLine("                                         wins    seconds (10 %, half, 90 %)   hardest blow");
for (var first = 0; first < Duels.Lines; first++)
{
    for (var second = first; second < Duels.Lines; second++)
    {
        var duels = Duels.Fight(field, (first, second), (level, other), fights);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{duels.First,-18} {duels.Second,-18} {duels.Wins,6:0 %} {duels.Shortest,10:0} {duels.Usual,6:0} {duels.Longest,6:0} {duels.HardestBlow,20:0 %}"));
    }
}

static class Numbers
{
    public static int ElementAtOrDefault(this int[] numbers, int index, int otherwise) => index < numbers.Length ? numbers[index] : otherwise;
}
