using UdpMsg;

namespace Valley.Battle;

/// <summary>Looks at the battle at the end of every logic frame and changes nothing in it.</summary>
public interface IFrameWitness
{
    void OnLocalInput(ELocalInput input, int arg1, int arg2);

    void OnFrameDone(s2c_onFrame frame);
}
