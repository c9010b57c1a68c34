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

    /// <summary>Moment at which the seconds of time servers begin again at zero. Read with a sign, earlier ones are negative.</summary>
    static readonly DateTime s_Epoch = new(2036, 2, 7, 6, 28, 16, DateTimeKind.Utc);

    /// <summary>Server to ask in tests. Null: a public one.</summary>
    public IPEndPoint? Server { get; set; }

    /// <summary>True if no server is asked and this machine's clock is used at once.</summary>
    public bool IsLocal { get; set; }

    /// <summary>
    /// Asks for the time and returns at once. The callback runs on the game's own thread with the local time, or with null if no server can
    /// be reached and this machine's clock has to do. The request only fails with <see cref="Trouble.Offline"/>.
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
                var arrival = world.Clock.Uptime;
                world.Post(() => onSuccess(time.AddSeconds(world.Clock.Uptime - arrival).ToLocalTime())); // a minimised game hears it late
            }
            catch (Exception fault)
            {
                Log.Info("no time server answers, this machine's clock serves: " + fault.Message);
                world.Post(() => onSuccess(null));
            }
        });
        asking.IsBackground = true;
        asking.Start(); // on a thread of its own, as the shared ones may be busy for long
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

    /// <summary>Returns the time in a server's reply, in UTC. Throws for zeros, which a server sends that refuses service.</summary>
    public static DateTime Read(byte[] reply)
    {
        if (reply.Length < c_Size) throw new IOException("Invalid NTP response.");
        var seconds = BinaryPrimitives.ReadInt32BigEndian(reply.AsSpan(c_TransmitTime));
        if (seconds == 0) throw new IOException("The NTP server refused to answer.");
        return s_Epoch.AddSeconds(seconds);
    }
}
