using Zorvik.Chat.Models;

namespace Data.Tests;

public class ChatMessageTests
{
    /// <summary>Whatever somebody writes, it covers nothing on the others' screens. Words of any language stay as they are.</summary>
    [Theory]
    [InlineData("a\nb\r\0c\u2028d\u0085e", "a b  c d e")]
    [InlineData("a\u0301\u0301\u0301\u0301\u200d\u0301\u0301\u0301b\u0301", "a\u0301\u0301\u0301\u0301\u200d\u0301b\u0301")]
    [InlineData("ที่นี่ ngồi đây 👩‍👩‍👧 1️⃣ שָׁלוֹם क्ष्म्य", "ที่นี่ ngồi đây 👩‍👩‍👧 1️⃣ שָׁלוֹם क्ष्म्य")]
    public void Words_stay_within_their_line(string written, string shown) => Assert.Equal(shown, ChatMessage.InOneLine(written));
}
