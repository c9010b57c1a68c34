using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Marrowick;

/// <summary>Asks a public time server for the time, so that events don't follow a device clock that was turned.</summary>
public sealed class NetworkTime
{
    const int c_Port = 123;
    const int c_TimeOut = 5000;
    const int c_Size = 48;
    const int c_TransmitTime = 40;

    static readonly DateTime s_Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Tests put their own server here; empty answers nothing.</summary>
    public IPEndPoint? Server { get; set; }

    /// <summary>No server is asked: this machine's clock serves at once.</summary>
    public bool IsLocal { get; set; }

    /// <summary>
    /// Returns at once; the local time, or the failure, comes on the game's own thread. Where no server can be reached, this machine's
    /// clock stands in for it (null), as for all that a phone's network did, unless the trouble asked for is to be offline.
    /// </summary>
    public static void GetNetworkTimeAsync(Action<DateTime?> onSuccess, Action? onFail = null)
    {
        var world = World.Current;
        var settings = world.Get<NetworkTime>();
        if (Services.Current.Has(Trouble.Offline))
        {
            onFail?.Invoke();
            return;
        }
        if (settings.IsLocal)
        {
            onSuccess(null);
            return;
        }
        var asking = new Thread(() =>
        {
            try
            {
                var time = Read(Ask(settings.Server ?? Resolve("pool.ntp.org")));
                world.Post(() => onSuccess(time));
            }
            catch (Exception fault)
            {
                Log.Info("no time server answers, this machine's clock serves: " + fault.Message);
                world.Post(() => onSuccess(null));
            }
        });
        asking.IsBackground = true;
        asking.Start(); // all other threads may be busy for long
    }

    static IPEndPoint Resolve(string host) =>
        Dns.GetHostAddresses(host, AddressFamily.InterNetwork).FirstOrDefault() is { } address
            ? new IPEndPoint(address, c_Port)
            : throw new IOException("No IPv4 address found for NTP server.");

    static byte[] Ask(IPEndPoint server)
    {
        var data = new byte[c_Size];
        data[0] = 0x1B; // version 3, from a client
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp)
        {
            ReceiveTimeout = c_TimeOut,
            SendTimeout = c_TimeOut,
        };
        socket.Connect(server);
        socket.Send(data);
        return data[..socket.Receive(data)];
    }

    /// <summary>A server that refuses service sends zeros: that is no time.</summary>
    public static DateTime Read(byte[] reply)
    {
        if (reply.Length < c_Size) throw new IOException("Invalid NTP response.");
        var seconds = BinaryPrimitives.ReadUInt32BigEndian(reply.AsSpan(c_TransmitTime));
        if (seconds == 0) throw new IOException("The NTP server refused to answer.");
        return s_Epoch.AddSeconds(seconds).ToLocalTime();
    }
}
