using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>From a row of the tables to the packed file.</summary>
public sealed class BuiltSoundTests : EngineTest
{
    public BuiltSoundTests()
    {
        BuiltContent.OpenTables();
        OpenArt();
    }

    [Fact]
    public void Every_sound_that_the_tables_name_can_be_played()
    {
        int[] ids = [1, 2, 3, 4, 5, .. SqliteHelper.DB.GetTableRuntime().Where("FileType={0}", 4).ToSearch<Resourcetration>().Select(row => row.Id)];
        Assert.True(ids.Length > 100);
        Assert.All(ids, id => Assert.NotNull(BResources.Load<AudioClip>(AudioTool.GetAudioPathFromID(id))));
    }

    [Fact]
    public void The_lobby_music_lasts_a_minute_and_a_half()
    {
        Musicbgm row = SqliteHelper.DB.GetTableRuntime().Where("Id={0}", AudioConst.bgm01).ToSearch<Musicbgm>()[0];
        Assert.Equal(90, BResources.Load<AudioClip>(AudioTool.GetAudioPathFromID(row.UiLine))!.Length);
    }

    [Fact]
    public void The_lobby_plays_its_pieces_in_turn()
    {
        List<string> heard = [];
        for (int piece = 0; piece < 4; piece++)
        {
            // Several windows ask for the music while the last piece still fades: none loses its turn.
            for (int i = 0; i < 20; i++)
            {
                LobbyMusic.Play();
                GameLoop.Run(0.2f);
            }
            heard.Add(AudioMgr.Inst.GetCurPlayingAudio(EAudioType.Bgm)!.AudioPath);
            for (int i = 0; i < 440; i++) GameLoop.Run(0.2f);
        }
        // An earlier test may have heard the first piece already.
        string[] round = ["AudioClip/bgm", "AudioClip/music/lobby-2", "AudioClip/music/lobby-3"];
        int first = Array.IndexOf(round, heard[0]);
        Assert.Equal(Enumerable.Range(first, 4).Select(i => round[i % round.Length]), heard);
    }
}
