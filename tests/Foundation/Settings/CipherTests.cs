using Valley.Foundation;

namespace Valley.Tests.Foundation;

public class CipherTests
{
    [Theory]
    [InlineData("", 12)]
    [InlineData("abcd", 24)]
    [InlineData("{\"name\":\"翡翠谷地\"}", 44)]
    public void TextComesBackAndHasTheLengthOfItsBlocks(string text, int length)
    {
        string secret = EncodeTools.Encrypt(text);
        Assert.Equal(length, secret.Length);
        Assert.Equal(text, EncodeTools.Decrypt(secret));
        Assert.Equal(EnumEncryptionModeType.Release, EncodeTools.GetJsonEncryptState(secret));
    }
}
