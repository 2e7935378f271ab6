/*
 * Opens the sale dialog for a stack and checks that its plus and minus buttons stay between one
 * and the number owned.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class ItemAmountTests() : LobbyWindowTest("Window/1800")
{
    private const int Card = 700001;

    [Theory]
    [InlineData(1, "btn_Sub", "1/1")]
    [InlineData(1, "btn_Add", "1/1")]
    [InlineData(3, "btn_Sub", "1/3")]
    [InlineData(3, "btn_Add", "2/3")]
    public void Nobody_sells_less_than_one_item_or_more_than_he_has(int owned, string button, string shown)
    {
        WidgetWindow question = Widget(WidgetEnum.ItemUseOrSale);
        // The dialog starts at one: with three owned, minus stays at 1/3 and plus goes to 2/3.
        // With one owned neither button changes anything.
        question.Show(new ItemAmountQuestion(new ItemInfo { itemId = Card, num = owned }, IsSale: true));
        Press(question.Transform, $"img_Bg/sld_Select/{button}");
        Assert.Equal(shown, question.Transform.Need<Text>("img_Bg/txt_Value").text);
    }
}
