/*
 * Checks in the login window that a button whose caption is a sprite follows the language switch.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class LoginWindowTests() : LobbyWindowTest("Window/200")
{
    [Fact]
    public void A_button_whose_words_are_a_picture_changes_with_the_language()
    {
        Node window = UIManager.Inst.GetWindow(Windows.OtherLogin)!.Transform;
        Image words = window.Need<Image>("subwindow_channel/ctrl_Hor/btn_loginAccount/words");
        Sprite chinese = words.Sprite!;
        Press(window, "btn_language");
        // Sprites are compared by reference: the first press has to bring another one, the second
        // the very same as at the start.
        Assert.NotSame(chinese, words.Sprite);
        Press(window, "btn_language");
        Assert.Same(chinese, words.Sprite);
    }
}
