// React calls `performance.now` all the time. React Native's Jest preset replaces it with a mock, which is slow
// because it records every call.
performance.now = Date.now;
