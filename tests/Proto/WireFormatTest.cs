/*
 * Pins the protobuf encoding of selected messages to literal bytes. The theory finds a message by
 * its full name, fills it from a short JSON notation, compares the bytes written, and reads the
 * expected bytes back into an equal message. The separate fact feeds the parser bytes in a form
 * that the writer does not produce.
 */
using System.Text.RegularExpressions;
using CsMsg;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Valley.Tests.Proto;

/// Peers are built from another copy of the schema: these bytes may never change.
public class WireFormatTest
{
    /// <summary>
    /// GetTypes returns nested types as well, which is how the I_info_investDiamond rows are found.
    /// Each message is created once, just to reach its descriptor.
    /// </summary>
    static readonly MessageDescriptor[] _messages =
        [.. typeof(Ibag).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IMessage)))
            .Select(type => ((IMessage)Activator.CreateInstance(type)!).Descriptor)];

    /// <summary>
    /// A row starts with a tag, the field number times 8 plus the wire type: 08 is field 1 as a
    /// varint, and 300 follows as AC 02, 44 + 2 * 128. A zigzag field doubles its value, so myScore
    /// 150 is also AC 02 and -1 is 01, while a plain -1 takes ten bytes.
    /// </summary>
    [Theory]
    [InlineData("UdpMsg.c2s_game_main_enter", "{roomId: 5, uid: 1001}", "08 05 10 E9 07")]
    [InlineData("UdpMsg.c2s_game_main_getLostFrame", "{ids: [17, 18]}", "0A 02 11 12")]
    [InlineData("CsMsg.s2c_connector_main_getTime", "{time: 300}", "08 AC 02")]
    [InlineData("CsMsg.roleInfo", "{qrtwId: 1, teamUsers: [{uid: 5, state: 'Ready'}]}", "B2 01 04 08 05 20 03 D0 02 01")]
    [InlineData("CsMsg.I_map", "{id: 1, startTime: 2, endTime: 3}", "08 01 28 02 30 03")]
    [InlineData("CsMsg.c2s_info_friend_askFriend", "{uid: 300, fromT: 'Search'}", "08 AC 02 10 02")]
    [InlineData("CsMsg.s2c_info_friend_getRecommendFriends", "{friends: [{uid: 300, nickname: 'Ann', headId: 5, score: 120}]}",
        "0A 0C 08 AC 02 12 03 41 6E 6E 18 05 20 78")]
    [InlineData("CsMsg.s2c_info_friend_searchFriend", "{headId: 1, score: 2, frameId: 3}", "20 01 28 02 30 03")]
    [InlineData("CsMsg.I_mailInfo", "{id: 3, topicLan: {}, status: 'Read', sendUid: 300, sendName: 'Bo'}",
        "08 03 1A 00 30 01 48 AC 02 52 02 42 6F")]
    [InlineData("CsMsg.c2s_info_mail_sendMail", "{getUid: 300, info: 'hi', items: [{id: 7, num: 2}]}",
        "08 AC 02 12 02 68 69 1A 04 08 07 10 02")]
    [InlineData("CsMsg.s2c_info_activity_getList", "{delIds: [4, 9], changed: {}}", "0A 02 04 09 12 00")]
    [InlineData("CsMsg.s2c_info_activity_getList.I_info_investDiamond", "{myScore: 150}", "30 AC 02")]
    [InlineData("CsMsg.s2c_info_activity_getList.I_info_investDiamond", "{myScore: -1}", "30 01")]
    [InlineData("CsMsg.s2c_info_activity_sign7GetAward", "{code: -1}", "08 FF FF FF FF FF FF FF FF FF 01")]
    [InlineData("CsMsg.c2s_info_role_heroFaceVoiceSet", "{heroId: 101, arr: [{index: 2, face: 7}]}", "08 65 12 04 08 02 10 07")]
    [InlineData("CsMsg.c2s_info_role_setGuideOk", "{index: 'Newzhanghao'}", "08 05")]
    [InlineData("CsMsg.c2s_info_task_getMinerAward", "{index: 2, id: 15}", "08 02 10 0F")]
    [InlineData("CsMsg.c2s_info_team_blackOrNotTeamInvite", "{uid: 1001, isBlack: true}", "08 E9 07 10 01")]
    [InlineData("CsMsg.s2c_onCancelTeamInvite", "{uid: 5}", "10 05")]
    [InlineData("CsMsg.s2c_onPushOnce", "{uiPanel: {type: 1, uiId: '7'}, picUrl: 9}", "1A 05 08 01 12 01 37 20 09")]
    [InlineData("CsMsg.s2c_onMoneyChanged", "{type: 'Gold', num: 4294967295}", "08 02 10 FF FF FF FF 0F")]
    public void A_message_has_its_bytes_and_is_read_back_from_them(string name, string values, string bytes)
    {
        MessageDescriptor descriptor = _messages.Single(message => message.FullName == name);
        // Turns {uid: 5} into {"uid": 5}. A text value with a word before a colon, or with an
        // apostrophe, would be changed as well, so rows must do without them.
        IMessage message = JsonParser.Default.Parse(Regex.Replace(values, @"(\w+):", "'$1':").Replace('\'', '"'), descriptor);

        Assert.Equal(bytes, BitConverter.ToString(message.ToByteArray()).Replace('-', ' '));
        Assert.Equal(message, descriptor.Parser.ParseFrom(Convert.FromHexString(bytes.Replace(" ", ""))));
    }

    [Fact]
    public void Single_values_make_the_same_list_as_packed_ones_and_unknown_fields_are_passed_over()
    {
        // 30 05 is field 6, unknown to this message, and 18 07 is the time. 22 06 opens six bytes
        // of goods, where each number has its own tag 08; packed they would be 0A 03 01 02 03.
        s2c_connector_main_enter reply = s2c_connector_main_enter.Parser.ParseFrom(Convert.FromHexString("30051807" + "2206" + "0801" + "0802" + "0803"));

        Assert.Equal([1, 2, 3], reply.ShopGoods.Goods);
        Assert.Equal((0, 7), (reply.Code, reply.Time));
    }
}
