using PaidShop;

public sealed class PaidShopWindowTests : WindowTest
{
    [Fact]
    public void X()
    {
        var window = PaidShopWindow.Create();
        var detail = PaidShopDetailWindow.Create(window.detailArea);
        Settle();
        void Dump(SceneObject o, int d)
        {
            if (d > 6) return;
            Console.WriteLine($"{new string(' ', d * 2)}{o.Name} {o.Active} pos {o.Rect.AnchoredPosition} size {o.Rect.Size} pivot {o.Rect.Pivot}");
            foreach (var c in o.Children) Dump(c, d + 1);
        }
        Dump(detail.Object, 0);
    }
}
